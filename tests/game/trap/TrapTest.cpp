/*
 * Plays the trap feature without a screen, from drawing what a trap will catch to paying out at a
 * check and writing the history. Tests of a check put a known outcome into the one pending result,
 * dated back from nine o'clock, and let TrapManager settle it with saveTrapResult. Whether a look
 * is allowed depends on that date and on the history: while the history is empty, no check hour
 * has to pass. The last test opens a fresh save for each round, because it repeats the unlocking
 * with another write failing.
 */
#include <set>

#include "game/core/Events.h"
#include "game/core/FoodManager.h"
#include "game/core/TimeManager.h"
#include "game/core/UserData.h"
#include "game/hunt/HuntRecord.h"
#include "game/hunt/HuntTargetManager.h"
#include "game/progress/AchievementManager.h"
#include "game/progress/UnlockManager.h"
#include "game/trap/TrapHistoryManager.h"
#include "game/trap/TrapManager.h"
#include "game/trap/TrapResultData.h"
#include "game/trap/TrapTarget.h"
#include "tests/support/Dice.h"
#include "tests/support/GameTest.h"
#include "tests/support/Record.h"
#include "tests/support/TestSave.h"

namespace dov {
namespace {

constexpr int64_t hour = 3600;
constexpr int64_t day = 24 * hour;

/// Each test starts at nine in the morning, an hour after the first of the day's four hours for checking
/// traps.
struct Traps : GameTest {
    // Builds a trap from the first row of the real table with two columns replaced, so a test can
    // choose the animals and the rare frequency while the other columns stay valid.
    static Trap trapFor(const char* targets, const char* rareFreq) {
        MasterDataRow row = ResourceUtils::getMasterData("traps.json")[0];
        row.columns["target_data"] = targets;
        row.columns["rare_freq"] = rareFreq;
        return recordOf<Trap>(row);
    }
    static Foods& food(int id) { return *FoodManager::getInstance()->getFood(id); }
    static Foods& meatOf(int target) {
        return food(HuntTargetManager::getInstance()->getHuntTarget(target)->getFoodId());
    }
    /// Sets the pending result, which is due at the `tries`th check after `since`.
    void expect(int target, int tries, int64_t since) {
        pending.setTargetId(target);
        pending.setTryCount(tries);
        // The weight is in hundredths of a kilogram: ACatchIsRecorded finds 1205 again as 12.05kg
        // in the history.
        pending.setResultWeight(1205);
        // This is the amount before the bonus of the trap's level, which is added when the catch
        // is paid.
        pending.setResultFoodNumWOBonus(4);
        pending.setLastCheckTime(since);
    }
    /// The result types in the trap's history, one digit each, the latest first.
    static std::string history() {
        std::string types;
        for (const TrapHistory& row : TrapHistoryManager::getAllResources())
            types += std::to_string(row.resultType);
        return types;
    }

    UserData& player = *UserData::getInstance();
    // The members are initialised in this order after GameTest, so the base must already have set
    // up the clock and the save. `trap` is read through `traps` and has to stay below it.
    const int64_t now = TimeManager::getInstance()->getCurrentTime();
    TrapManager& traps = *TrapManager::getInstance();
    // This stays bound to the trap that was current at the start, even after a test installs
    // another one.
    Trap& trap = *traps.getCurrentTrap();
    TrapResultData& pending = *TrapResultData::getInstance();
};

TEST_F(Traps, CatchAnimalsByTheirFrequency) {
    const Trap made = trapFor("3:50,5:80,7", "10");
    ASSERT_EQ(made.getTargets().size(), 2u) << "a piece without a frequency is left out";
    EXPECT_EQ(made.getMainTarget().targetId, 5);
    // The frequencies add up to 80 + 50 + 10 = 140 and the roll includes both ends. The animals
    // take their shares from the most frequent down: 0 to 79 gives 5, 80 to 129 gives 3, and 130
    // to 140 is left for the rare target.
    for (int roll = 0; roll <= 140; ++roll) {
        rollNext(0, 140, roll);
        const int animal = roll < 80 ? 5 : roll < 130 ? 3 : TrapRareTargetId;
        EXPECT_EQ(made.getRandomTargetId(), animal) << roll;
    }
}

TEST_F(Traps, TellOnlyTheAnimalsThatThePlayerKnows) {
    // A saved weight is what makes animal 5 known. Its name comes first because it is the more
    // frequent one, animal 3 stays hidden, and one more entry follows the two targets.
    HuntRecord::saveWeight(5, 100);
    const std::string known = HuntTargetManager::getInstance()->getHuntTarget(5)->getName();
    EXPECT_EQ(trapFor("3:50,5:80", "1").getTargetNames(),
              (std::vector<std::string>{known, "?????", "-------"}));
}

TEST_F(Traps, CloseWithLuckAndLevels) {
    const TrapTarget& target = *TrapTarget::getTrapTarget(1);
    const int sure = target.getSuccessProbability();
    // A catch needs a roll below the probability plus the bonus. The last two cases are the
    // limits: with a sum of 100 a roll of 100 still fails, and with a sum of 0 even a roll of 0
    // fails.
    const std::tuple<int, int, bool> cases[] = {{0, sure - 1, true},
                                                {0, sure, false},
                                                {5, sure + 4, true},
                                                {100 - sure, 100, false},
                                                {-sure, 0, false}};
    for (const auto& [bonus, roll, isCaught] : cases) {
        rollNext(0, 100, roll);
        EXPECT_EQ(target.calcSuccess(bonus), isCaught) << bonus << ", " << roll;
    }

    const auto hoursUntilCatches = [this] {
        int hours = 0;
        // The same 50 seeds are used before and after the levelling, so a difference in the sum
        // comes from the trap's level and not from luck. What is added up is the number of checks
        // until each result is due.
        for (uint32_t seed = 0; seed < 50; ++seed) {
            RandManager::getInstance()->setEngine(std::mt19937(seed));
            traps.installTrap(trap.getId());
            hours += pending.getTryCount();
        }
        return hours;
    };
    const int atFirstLevel = hoursUntilCatches();
    while (trap.getBonusFreq() == 0) traps.buyOrLevelupTrap(trap.getId());
    EXPECT_LT(hoursUntilCatches(), atFirstLevel);
}

TEST_F(Traps, AreSetWithAResultOfTheirTables) {
    std::set<int> animals;
    std::set<int> tries;
    // Enough draws for each animal, the rare one and each of the three possible try counts to turn
    // up, since the sets below are compared as a whole.
    for (int i = 0; i < 300; ++i) {
        ASSERT_TRUE(traps.installTrap(trap.getId()));
        animals.insert(pending.getTargetId());
        tries.insert(pending.getTryCount());
        EXPECT_EQ(pending.getLastCheckTime(), now);
        const bool isRare = pending.getTargetId() == TrapRareTargetId;
        // A weight of zero goes with the rare target and with no other, while the amount of food
        // is above zero for both kinds.
        EXPECT_EQ(pending.getResultWeight() == 0, isRare);
        EXPECT_GT(pending.getResultFoodNumWOBonus(), 0);
    }
    EXPECT_EQ(tries, (std::set{1, 2, 3}));
    // The trap's own targets, plus one for the rare target, which is not in that list.
    EXPECT_EQ(animals.size(), trap.getTargets().size() + 1);

    // The targets of a trap are written as text in its row, so an id without a row of its own
    // would otherwise be noticed only when it is drawn.
    for (const Trap* each : traps.getAllResources())
        for (const Trap::Target& target : each->getTargets())
            EXPECT_TRUE(TrapTarget::getTrapTarget(target.targetId))
                << each->getName() << ", " << target.targetId;
}

TEST_F(Traps, AreBoughtBeforeTheyAreSet) {
    // The last trap of the table is bought before trap 2, which lets the list of owned traps show
    // the order of purchase instead of the order of ids.
    const int other = traps.getAllResources().back()->getId();
    EXPECT_FALSE(traps.installTrap(other));
    EXPECT_FALSE(traps.buyOrLevelupTrap(999));
    EXPECT_TRUE(traps.buyOrLevelupTrap(other));
    EXPECT_EQ(traps.getAllOwnTrapIds(), (std::vector{trap.getId(), other}));
    EXPECT_EQ(traps.getUnlockedCount(), 2);
    // While a write fails, the old trap must stay current; the line below then expects the
    // installation to have gone through.
    failEachWrite([&] { traps.installTrap(other); }, [&] { return traps.getCurrentTrap() == &trap; });
    EXPECT_EQ(traps.getCurrentTrapId(), other);
    traps.buyOrLevelupTrap(2);
    // The trap is already owned, so this raises its level and must not list its id a second time.
    traps.buyOrLevelupTrap(other);
    EXPECT_EQ(traps.getAllOwnTrapIds(), (std::vector{trap.getId(), other, 2}));
}

TEST_F(Traps, AreLookedAfterAtCertainHours) {
    struct Case {
        int tries;
        int64_t since;
        bool canLook;
        const char* history;  // the latest first
    };
    const Case cases[] = {
        {1, now - hour / 2, false, ""},  // since 8:30
        {1, now - hour, false, ""},      // since 8:00; that check is over
        {1, now - hour - 1, true, "1"},  //
        {2, now - hour - 1, true, "0"},  // the catch comes at the next check
        {3, now - day, true, "2100"},    // since yesterday at nine: checks at 12, 17, 21 and 8
        {9, now - day, true, "0000"},    //
        {0, now - day, true, "22221"},   // the trap was full from the beginning
        {1, now - 90 * day, true, "2222222222222222"},
    };
    for (const auto& [tries, since, canLook, found] : cases) {
        SQLiteBase::write("delete from trap_history");
        // With an empty history a look needs no waiting, and the cases that expect a refusal would
        // fail. This entry prevents that; its time of 1 lets it be removed again before the
        // history is compared.
        TrapHistoryManager::savePassedLog("", 1, 1);
        expect(2, tries, since);
        const int meat = meatOf(2).getOwnNum();
        const int vegetables = food(trap.getVegetableData().foodId).getOwnNum();
        // A 2 counts as well, because a full trap holds a catch even when the entry with the 1 is
        // no longer kept.
        const bool isCaught = std::string(found).find_first_of("12") != std::string::npos;
        // Both questions come before saveTrapResult, which settles the result and moves the last
        // check time to now.
        EXPECT_EQ(traps.didPassedTrapTerm(), canLook) << found;
        EXPECT_EQ(traps.checkTrapResult(), isCaught) << found;
        EXPECT_EQ(traps.saveTrapResult(), canLook);
        SQLiteBase::write("delete from trap_history where trap_time=1");
        EXPECT_EQ(history(), found);
        EXPECT_EQ(meatOf(2).getOwnNum(), meat + (isCaught ? 4 : 0));
        // The vegetables are paid once for a look, however many checks were empty: the case with 9
        // tries has four of them and still gives one portion.
        EXPECT_EQ(food(trap.getVegetableData().foodId).getOwnNum(),
                  vegetables + (canLook && !isCaught ? trap.getVegetableData().num : 0));
        if (!canLook) continue;
        EXPECT_EQ(pending.getLastCheckTime(), now);
        // Without a catch the empty checks are taken off the tries: 9 tries and four checks leave
        // 5 for later.
        EXPECT_TRUE(isCaught || pending.getTryCount() == tries - static_cast<int>(std::string(found).size()));
        TrapHistoryManager::savePassedLog("", 1, 1);
        EXPECT_FALSE(traps.saveTrapResult()) << "a trap pays once for each check hour";
    }
    EXPECT_EQ(traps.getNextTrapTimeStr(), "12:00");
}

TEST_F(Traps, ACatchIsRecorded) {
    traps.buyOrLevelupTrap(trap.getId());
    while (trap.getBonusNum() == 0) traps.buyOrLevelupTrap(trap.getId());
    // Two hours back is seven o'clock, so the check at eight has passed and a result with one try
    // is due.
    expect(2, 1, now - 2 * hour);
    const int meat = meatOf(2).getOwnNum();
    failEachWrite([&] { traps.saveTrapResult(); },
                  [&] {
                      // The meat, the count and the history belong together: if one write fails,
                      // none of them may have changed and the catch must still be waiting.
                      return meatOf(2).getOwnNum() == meat && trap.getHuntCount() == 0 && history().empty() &&
                             traps.checkTrapResult();
                  });
    EXPECT_EQ(meatOf(2).getOwnNum(), meat + 4 + trap.getBonusNum());
    EXPECT_EQ(trap.getHuntCount(), 1);
    EXPECT_EQ(HuntRecord::getTrapRecordCount(2), 1);
    EXPECT_EQ(HuntRecord::getMaxWeight(2), 1205);
    EXPECT_FALSE(traps.checkTrapResult()) << "the trap starts again from zero";
    EXPECT_EQ(AchievementManager::getInstance()->getAchievementData("trap_check_count")->getCurrentCount(),
              1);

    const TrapHistory row = TrapHistoryManager::getAllResources().at(0);
    // The entry carries the hour of the check that made the catch, not the time of the look at
    // nine.
    EXPECT_EQ(row.time, "1/15 08:00");
    EXPECT_EQ(row.trapId, trap.getId());
    EXPECT_EQ(row.result, trap.getName() + "で" +
                              HuntTargetManager::getInstance()->getHuntTarget(2)->getName() +
                              "12.05kgをゲット！");
    // A wrong count is put in on purpose; the migration has to bring it back to the single catch
    // made above.
    trap.changeHuntCount(7);
    EXPECT_EQ(trap.getHuntCount(), 7);
    traps.migrateTrapSuccessCount();
    EXPECT_EQ(trap.getHuntCount(), 1);
}

TEST_F(Traps, TheSnakeBringsDia) {
    int gained = 0;
    Listeners told;
    // The amounts are added up instead of only noting the event, so dia paid twice would show as a
    // wrong sum.
    told.on(events::diaIncrease, [&](const events::Increase& e) { gained += e.num; });
    ASSERT_TRUE(traps.installTrapForDebug(trap.getId()));
    // The trap was set just now; moving its date back lets the check at eight fall after it.
    pending.setLastCheckTime(now - 2 * hour);
    EXPECT_TRUE(traps.saveTrapResult());
    EXPECT_EQ(gained, trap.getDiaNum());
    EXPECT_EQ(history(), "3");
    // The snake gets its own type in the history but does not count as a catch of the trap.
    EXPECT_EQ(trap.getHuntCount(), 0);
}

TEST_F(Traps, TheFirstLookNeedsNoWaiting) {
    traps.installTrapForFirst();
    EXPECT_TRUE(traps.didPassedTrapTerm());
    EXPECT_TRUE(traps.checkTrapResult());
    EXPECT_EQ(pending.getTargetId(), 1);
    EXPECT_TRUE(traps.saveTrapResult());
    EXPECT_EQ(history(), "1");
    // The look has written an entry, so from here on the trap waits for its check hours like any
    // other.
    EXPECT_FALSE(traps.didPassedTrapTerm());

    SQLiteBase::write("delete from trap_history");
    expect(2, 2, now);
    EXPECT_TRUE(traps.saveTrapResult());
    EXPECT_EQ(history(), "0");
    EXPECT_FALSE(traps.saveTrapResult()) << "the vegetables must be paid only once";
    // No check hour lies between the setting and this look, so none of the two tries is used up.
    EXPECT_EQ(pending.getTryCount(), 2);
}

TEST_F(Traps, TheHistoryKeepsSixteenHours) {
    // The quotes and the percent sign must come back unchanged, so the name may be treated neither
    // as SQL nor as a format. Of 20 entries, 5 to 20 remain.
    for (int i = 1; i <= 20; ++i) TrapHistoryManager::savePassedLog("\"'%s" + std::to_string(i), 100 + i, 1);
    const auto rows = TrapHistoryManager::getAllResources();
    ASSERT_EQ(rows.size(), 16u);
    EXPECT_EQ(rows.front().result, "\"'%s20はいっぱいだった・・・");
    EXPECT_EQ(rows.back().result, "\"'%s5はいっぱいだった・・・");
}

TEST(FirstTrap, IsSetAlsoWhenItsGoalFailedOnce) {
    // Each round makes a later write fail, and the loop ends after a round that had no such write
    // left. The first round is let in by its number, because nothing has been tried yet.
    for (int number = 1; number == 1 || ShakeQL::didFailWrite(); ++number) {
        const TestSave save;
        EXPECT_EQ(TrapResultData::getInstance()->getTryCount(), 0);
        const int goal = UnlockManager::getFeatureUnlockLevel(UnlockManager::FeatureTrap);
        // One below the goal of the trap, so that this goal is the next to be unlocked.
        UserData::getInstance()->setLastUnlockedId(goal - 1);
        ShakeQL::failWrite(number);
        // The first call may fail with the write; the second one must then finish the work,
        // whatever the first left behind.
        EXPECT_TRUE(UnlockManager::unlockFeatures() || UnlockManager::unlockFeatures());
        EXPECT_EQ(TrapManager::getCurrentTrapId(), 1) << "after write " << number << " failed";
    }
    // Writing must work again for the tests that follow, since this setting outlives the save.
    ShakeQL::failWrite(0);
}

}  // namespace
}  // namespace dov
