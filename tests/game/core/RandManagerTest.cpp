/*
 * Checks the shared random generator for whole numbers, fractions, weighted picks and repeatable
 * state. Three of the tests put in an engine seeded with 7 before they draw, so their statistical
 * limits meet the same sequence on each run. The last test copies the engine instead and replays a
 * draw from the copy.
 */
#include "game/core/RandManager.h"

#include <gtest/gtest.h>

#include <numeric>
#include <set>

namespace dov {
namespace {

TEST(RandManager, DrawsWholeNumbersWithBothEnds) {
    RandManager* const random = RandManager::getInstance();
    random->setEngine(std::mt19937(7));
    std::set<int> drawn;
    for (int i = 0; i < 400; ++i) drawn.insert(random->generate(-2, 2));
    EXPECT_EQ(drawn, (std::set<int>{-2, -1, 0, 1, 2}));
    EXPECT_EQ(random->generate(5, 5), 5);
    EXPECT_EQ(random->generate(0, -1), 0) << "an empty range has only its lower end";
}

TEST(RandManager, SpreadsFractionsOverTheWholeRange) {
    RandManager* const random = RandManager::getInstance();
    random->setEngine(std::mt19937(7));
    // The extremes start at the opposite ends of the range, so the draws themselves have to move
    // them.
    float least = 20, most = 14, sum = 0;
    constexpr int draws = 2000;
    for (int i = 0; i < draws; ++i) {
        const float drawn = random->generate(14.f, 20.f);
        least = std::min(least, drawn);
        most = std::max(most, drawn);
        sum += drawn;
    }
    EXPECT_GE(least, 14);
    EXPECT_LT(least, 14.1f);
    EXPECT_LE(most, 20);
    EXPECT_GT(most, 19.9f);
    EXPECT_NEAR(sum / draws, 17, 0.2);
}

TEST(RandManager, DrawsByWeight) {
    RandManager* const random = RandManager::getInstance();
    random->setEngine(std::mt19937(7));
    const std::vector<std::vector<int>> cases = {{5, 0, 5}, {0, 5}, {0, 0}, {1, 1}, {3}};
    const std::vector<int> nothing;
    for (const std::vector<int>& weights : cases) {
        constexpr int draws = 6000;
        std::vector<int> times(weights.size());
        // draw returns a pointer into weights, so the distance from data() is the index drawn.
        for (int i = 0; i < draws; ++i) ++times[random->draw(weights, std::identity()) - weights.data()];
        const int sum = std::accumulate(weights.begin(), weights.end(), 0);
        for (size_t i = 0; i < weights.size(); ++i) {
            // The first entry has one chance more than its weight: {5, 0, 5} gives 6, 0 and 5
            // chances of 11, or about 3272, 0 and 2727 draws. Thus {0, 0} yields its first entry,
            // while a later zero must not be drawn at all.
            const int chances = weights[i] + (i == 0 ? 1 : 0);
            EXPECT_NEAR(times[i], draws * chances / (sum + 1), chances == 0 ? 0 : 150);
        }
    }
    EXPECT_EQ(random->draw(nothing, std::identity()), nullptr);
}

TEST(RandManager, RepeatsFromACopiedState) {
    RandManager* const random = RandManager::getInstance();
    const std::mt19937 before = random->getEngine();
    const int first = random->generate(0, 1000000);
    random->setEngine(before);
    EXPECT_EQ(random->generate(0, 1000000), first);
}

}  // namespace
}  // namespace dov
