/*
 * Checks the exams through the shared ArenaManager, whose contents depend on the player's last
 * unlocked goal. Each test therefore sets a goal before it fetches an exam, because a lower goal
 * leaves some of them out. Clearing, paying and restarting then work on the state that the
 * fixture's TestSave provides.
 */
#include <gtest/gtest.h>

#include <algorithm>

#include "game/chase/ArenaManager.h"
#include "game/core/UserData.h"
#include "tests/support/Dice.h"
#include "tests/support/TestSave.h"
#include "tests/support/ThePlayer.h"

namespace dov {
namespace {

struct HunterExams : testing::Test {
    static ArenaManager& examsAtGoal(int goal) {
        player().setLastUnlockedId(goal);
        return *ArenaManager::getInstance();
    }
    TestSave save;
};

TEST_F(HunterExams, OpenWithTheGoalsAndLeadToTheFirstThatIsNotPassed) {
    EXPECT_TRUE(examsAtGoal(3).getAllResources().empty());
    EXPECT_EQ(examsAtGoal(4).getArena(3), nullptr);
    EXPECT_FALSE(examsAtGoal(4).getStage(3));

    ArenaManager& exams = examsAtGoal(5);
    ASSERT_EQ(exams.getAllResources().size(), 4u);
    // Passing 2 first still leads back to 1, the lowest one open. After 1 the answer skips the
    // passed 2 and gives 3, and once all four are passed it stays at 4.
    for (const auto& [passed, next] : {std::pair{2, 1}, {1, 3}, {3, 4}, {4, 4}}) {
        exams.getArena(passed)->clear();
        EXPECT_EQ(exams.getNextRankId(), next) << passed;
    }
}

TEST_F(HunterExams, PayOnceWhetherOrNotTheyHadARowBefore) {
    ArenaManager& exams = examsAtGoal(4);
    const int dia = player().getDiamond();
    const int tickets = player().getTicket();
    EXPECT_TRUE(exams.getArena(1)->isNew());
    exams.getArena(1)->setIsNewOff();
    EXPECT_FALSE(exams.getArena(1)->isNew());
    EXPECT_FALSE(exams.getArena(1)->isCleared());
    // Exam 1 was marked as seen before, exam 2 was not, yet both must pay on the first clear and
    // refuse the second.
    for (const int id : {1, 2}) {
        EXPECT_TRUE(exams.getArena(id)->clear());
        EXPECT_FALSE(exams.getArena(id)->clear());
    }
    save.restart();
    EXPECT_FALSE(ArenaManager::getInstance()->getArena(2)->clear());
    EXPECT_EQ(player().getDiamond(), dia + 3 + 3);
    EXPECT_EQ(player().getTicket(), tickets + 3 + 4);
}

TEST_F(HunterExams, ArePassedAndPaidTogether) {
    Arena& exam = *examsAtGoal(4).getArena(1);
    const int dia = player().getDiamond();
    failEachWrite([&] { exam.clear(); }, [&] { return !exam.isCleared() && player().getDiamond() == dia; });
    EXPECT_EQ(player().getDiamond(), dia + 3);
}

TEST_F(HunterExams, DrawOneOfTheirStagesWithoutItsDia) {
    ArenaManager& exams = examsAtGoal(4);
    // Both ends of the range give stage 1 and 37 gives stage 2, so the choice is no simple
    // threshold.
    for (const auto& [roll, id] : {std::pair{0, 1}, {37, 2}, {100, 1}}) {
        rollNext(0, 100, roll);
        const ref<Stage> stage = exams.getStage(1);
        EXPECT_EQ(stage->getId(), id);
        EXPECT_EQ(stage->getDistance(), 500);
        EXPECT_EQ(std::ranges::count(stage->getCells(), Stage::dia, &Stage::Cell::type), 0);
    }
}

}  // namespace
}  // namespace dov
