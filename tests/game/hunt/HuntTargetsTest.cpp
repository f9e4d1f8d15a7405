/*
 * Checks the weights drawn for animals and the record kept of catches. WeightTable first draws a
 * band by its share and then a weight within it. HuntRecord keeps counts, the heaviest weight and
 * the big catches for each animal, and feeds the note's new mark and an achievement. The draws
 * need fixed dice, while the record tests run on a TestSave, whose restart shows what survives a
 * new start.
 */
#include <gtest/gtest.h>

#include "engine/io/Settings.h"
#include "game/core/tables/MasterTable.h"
#include "game/hunt/HuntRecord.h"
#include "game/hunt/HuntTargetManager.h"
#include "game/progress/AchievementManager.h"
#include "tests/support/Dice.h"
#include "tests/support/TestSave.h"

namespace dov {
namespace {

// Builds a row of five bands that begin at 100, 200 and so on up to 500. The row holds an upper
// end for the last band alone; the others end where the next begins.
MasterDataRow weights(const std::array<const char*, 5>& freqs) {
    MasterDataRow row{{{"table5_max_weight", "600"}}};
    for (size_t i = 0; i < freqs.size(); ++i) {
        const std::string table = "table" + std::to_string(i + 1);
        row.columns[table + "_min_weight"] = std::to_string(100 * (i + 1));
        row.columns[table + "_freq"] = freqs[i];
    }
    return row;
}

TEST(HuntWeights, FollowTheirShares) {
    struct Case {
        std::array<const char*, 5> freqs;
        int sum;
        int roll;
        int min;
    };
    // The first band whose running total reaches the roll wins. Shares 2, 3, 0, 1, 0 add up to 2,
    // 5, 5, 6, 6, so 2 gives the first band, 3 the second and 6 the fourth. The roll starts at 0,
    // which falls on the first band even if its share is 0.
    const Case cases[] = {{{"0", "0", "0", "0", "0"}, 0, 0, 100}, {{"0", "0", "0", "0", "5"}, 5, 0, 100},
                          {{"0", "0", "0", "0", "5"}, 5, 1, 500}, {{"0", "0", "0", "0", "5"}, 5, 5, 500},
                          {{"2", "3", "0", "1", "0"}, 6, 2, 100}, {{"2", "3", "0", "1", "0"}, 6, 3, 200},
                          {{"2", "3", "0", "1", "0"}, 6, 6, 400}};
    for (const Case& c : cases) {
        const MasterDataRow row = weights(c.freqs);
        MasterColumns columns(row, "test");
        WeightTable table;
        table.read(columns);
        rollNext(0, c.sum, c.roll);
        const WeightTable::Band& band = table.drawBand();
        EXPECT_EQ(band.min, c.min) << c.roll << " of " << c.sum;
        EXPECT_EQ(band.max, c.min + 100);
        // Both ends of a band can be drawn.
        for (const int weight : {band.min, band.max}) {
            rollNext(band.min, band.max, weight);
            EXPECT_EQ(band.drawWeight(), weight);
        }
    }
    // There is no TestSave in this test, so the instances are cleared by hand.
    instances::clear();
}

struct HuntRecords : testing::Test {
    TestSave save;
    HuntTargetManager& targets = *HuntTargetManager::getInstance();
};

TEST_F(HuntRecords, BeginWithTheFirstCatch) {
    EXPECT_FALSE(HuntRecord::isNewForNote(3));
    // The new mark exists in the record and as a flag in the settings. A failed write must leave
    // both unset, or the note would announce a catch that was never stored.
    failEachWrite([] { HuntRecord::incrementHuntRecord(3); },
                  [] {
                      return HuntRecord::getHuntRecordCount(3) == 0 && !HuntRecord::isNewForNote(3) &&
                             !settings().getBool("NoteNewFlagTargets");
                  });
    EXPECT_EQ(HuntRecord::getHuntRecordCount(3), 1);
    EXPECT_TRUE(HuntRecord::isNewForNote(3));
    EXPECT_TRUE(settings().getBool("NoteNewFlagTargets"));
    HuntRecord::dismissNewFlagForNote(3);
    // Trapped animals have their own count. They neither raise the count of hunts nor bring back a
    // dismissed mark.
    HuntRecord::incrementTrapRecord(3);
    HuntRecord::incrementTrapRecord(3);
    EXPECT_FALSE(HuntRecord::isNewForNote(3));
    EXPECT_EQ(HuntRecord::getTrapRecordCount(3), 2);
    EXPECT_EQ(HuntRecord::getHuntRecordCount(3), 1);
    EXPECT_FALSE(HuntRecord::didGetBigTarget(3));
    EXPECT_FALSE(HuntRecord::didGetBigTarget(4));
}

TEST_F(HuntRecords, CountEachBigAnimalOnceForTheAchievement) {
    // Fetches the manager anew on each call, because the test restarts the save in between.
    const auto counted = [] {
        return AchievementManager::getInstance()
            ->getAchievementData("big_hunt_comp_count")
            ->getCurrentCount();
    };
    for (const int target : {3, 3, 4}) HuntRecord::saveBigTargetFlag(target);
    EXPECT_TRUE(HuntRecord::didGetBigTarget(3));
    EXPECT_EQ(counted(), 2);

    // Written past HuntRecord, so the achievement does not know of it yet. The first restart
    // raises the count from 2 to 3, and the second must not add it again, although the settings
    // were emptied.
    SQLiteBase::write("insert into hunt_record (target_id, did_get_big_target) values(5, 1)");
    for (const int expected : {2, 3, 3}) {
        EXPECT_EQ(counted(), expected) << "catches that an earlier version missed are added once";
        settings().removeAll();
        settings().flush();
        save.restart();
    }
}

TEST_F(HuntRecords, KeepTheHeaviest) {
    HuntTarget& target = *targets.getHuntTarget(7);
    EXPECT_FALSE(target.didGet());
    for (const auto& [weight, heaviest] : {std::pair{500, 500}, {300, 500}, {501, 501}}) {
        // A lighter catch leaves the record alone: 300 after 500 keeps 500. A saved weight is also
        // enough for didGet to become true.
        HuntRecord::saveWeight(7, weight);
        EXPECT_EQ(HuntRecord::getMaxWeight(7), heaviest);
    }
    EXPECT_TRUE(target.didGet());
}

TEST_F(HuntRecords, OneOfThemIsToldToFriends) {
    // With nothing caught yet, the first animal stands in.
    EXPECT_EQ(targets.getHuntTargetIdForVegeBonusShareRandomly(), 1);
    HuntRecord::saveWeight(7, 100);
    HuntRecord::saveWeight(3, 100);
    // The choice follows the order of ids, not of catches, and the roll wraps around the two
    // caught: 0 and 100 give 3, and 1 gives 7.
    for (const auto& [roll, id] : {std::pair{0, 3}, {1, 7}, {100, 3}}) {
        rollNext(0, 100, roll);
        EXPECT_EQ(targets.getHuntTargetIdForVegeBonusShareRandomly(), id);
    }
}

}  // namespace
}  // namespace dov
