/*
 * Checks how `BonusBase` reads a list of gifts from text and how it draws one for a rank, with the
 * dice fixed so that the draw is known.
 */
#include "game/home/BonusBase.h"

#include <gtest/gtest.h>

#include "tests/support/Dice.h"
#include "tests/support/TestSave.h"

namespace dov {
namespace {

using Entries = std::vector<std::vector<int>>;

TEST(BonusBase, ReadsListsOfGifts) {
    // An entry needs three fields, so 1:2 and 3:4:5:6 are dropped, while a colon at the end does
    // no harm. A field without a leading number reads as 0, and text after a number is ignored.
    // Empty entries vanish.
    const std::pair<const char*, Entries> cases[] = {{"1:2:3,4:5:6", {{1, 2, 3}, {4, 5, 6}}},
                                                     {"1:2,3:4:5:6,7:8:9", {{7, 8, 9}}},
                                                     {"1::3", {{1, 0, 3}}},
                                                     {"1:2:3:", {{1, 2, 3}}},
                                                     {"x: -2:3 kg,,", {{0, -2, 3}}},
                                                     {"", {}}};
    for (const auto& [text, expected] : cases) {
        const BonusBase::Bonus bonus = BonusBase::createBonus(4, text);
        EXPECT_EQ(bonus.rank, 4);
        Entries read;
        for (const auto& entry : bonus.bonusDataList) read.push_back({entry.itemId, entry.num, entry.weight});
        EXPECT_EQ(read, expected) << text;
    }
}

TEST(BonusBase, GivesWhatTheRankDeserves) {
    struct Mole : BonusBase {
        Mole() { load("morning_bonus.json"); }
    };
    const TestSave save;
    const Mole mole;
    for (const BonusBase::Bonus& bonus : mole.getBonuses()) {
        // Checks the last gift, which depends on the rank.
        int sum = 0;
        for (const auto& entry : bonus.bonusDataList) sum += entry.weight;
        // The roll goes from 0 to the sum of the weights, and the value just below the sum falls
        // to the last gift. Weights of 3 and 2 would give a roll of 4.
        rollNext(0, sum, sum - 1);
        const BonusBase::BonusData drawn = mole.getBonusDataRandomly(bonus.rank);
        const BonusBase::BonusData& last = bonus.bonusDataList.back();
        EXPECT_EQ(std::pair(drawn.itemId, drawn.num), std::pair(last.itemId, last.num))
            << "rank " << bonus.rank;
    }
    // A rank without gifts gives an empty one instead of failing.
    const BonusBase::BonusData none = mole.getBonusDataRandomly(1000);
    EXPECT_EQ(none.itemId, 0);
    EXPECT_EQ(none.num, 0);
}

}  // namespace
}  // namespace dov
