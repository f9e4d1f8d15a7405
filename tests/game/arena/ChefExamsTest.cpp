/*
 * Checks the rules of two exam series, chef() and crossover(), on a test save and without a
 * screen. A test starts an exam, stocks the dishes of its stage, then passes or ends it, and reads
 * the effects back from the player, the recipes and the costume tickets. Some steps run under
 * failEachWrite: its second argument must hold after a failed write, and the step has succeeded
 * once the call returns. Both series share one player and one stock of food, but each keeps its
 * own running exam.
 */
#include <gtest/gtest.h>

#include <set>

#include "engine/java/Java.h"
#include "game/arena/CollaborationCookingArenaManager.h"
#include "game/arena/CookingArenaManager.h"
#include "game/arena/CostumeTickets.h"
#include "game/core/CostumeManager.h"
#include "game/core/FoodManager.h"
#include "game/core/UserData.h"
#include "game/core/UserDataExtra.h"
#include "game/restaurant/RecipeManager.h"
#include "tests/support/TestSave.h"
#include "tests/support/ThePlayer.h"

namespace dov {
namespace {

using Pass = ChefExams::Pass;
using Numbers = std::vector<int>;

struct ChefExamRules : testing::Test {
    ChefExamRules() { player().setLastUnlockedId(10); }

    static ChefExams& chef() { return *CookingArenaManager::getInstance(); }
    static ChefExams& crossover() { return *CollaborationCookingArenaManager::getInstance(); }
    static Foods& food(int id) { return *FoodManager::getInstance()->getFood(id); }
    // Sets the count rather than adding to it: stocking with spare 1 again after a pass ends with
    // one dish left over, not two. For the dishes of a running exam, call it after start().
    static void stock(const std::vector<ChefExams::Stuff>& stuffs, int spare = 0) {
        for (const auto& [id, num] : stuffs) food(id).updateNum(num + spare);
    }
    static std::vector<std::string> reports() {
        std::vector<std::string> calls = java::asked();
        std::erase_if(calls, [](const auto& call) { return call.find("cooking_test") == std::string::npos; });
        return calls;
    }
    /// The numbers of dia, tickets and recipes, and the status of the costume tickets.
    static Numbers wealth() {
        return {player().getDiamond(), player().getTicket(),
                static_cast<int>(RecipeManager::getInstance()->getRecipes().size()),
                UserDataExtra::create()->getCollaboRewardTicketStatus()};
    }
    // Works in its own copy of before. The ticket status is subtracted like a number, which holds
    // because the two tickets are separate parts of it, 2 and 4: going from 2 to 6 is a gain of 4.
    static Numbers gainsSince(Numbers before) {
        std::ranges::transform(wealth(), before, before.begin(), std::minus{});
        return before;
    }

    TestSave save;
};

TEST_F(ChefExamRules, OpenWithTheGoalsAndLeadToTheFirstThatIsNotPassed) {
    player().setLastUnlockedId(7);
    EXPECT_TRUE(chef().getAllResources().empty());
    player().setLastUnlockedId(8);
    ASSERT_EQ(chef().getAllResources().size(), 5u);
    EXPECT_FALSE(chef().start(6));
    EXPECT_FALSE(chef().inChallenge());
    // Clearing adds up over the rows: with 2 passed the goal is still 1, with 1 and 2 passed it is
    // 3, and with all five it stays at 5.
    for (const auto& [passed, next] : {std::pair{2, 1}, {1, 3}, {3, 4}, {4, 5}, {5, 5}}) {
        chef().getArena(passed)->clear();
        EXPECT_EQ(chef().getNextRankId(), next);
    }
}

TEST_F(ChefExamRules, TheDrawAvoidsThePreviousStageAndOneThatIsInStock) {
    const auto drawn = [] {
        std::set<int> stages;
        // If both stages are equally likely, the chance that forty draws miss one of them is 2 to
        // the power of -39.
        for (int i = 0; i < 40; ++i) stages.insert(chef().getStageIdRandomly(1));
        return stages;
    };
    EXPECT_EQ(drawn(), (std::set{1, 2}));
    player().setCurrentCookingArenaStageId(2);
    EXPECT_EQ(drawn(), std::set{1});
    // Stage 1 is now in stock and stage 2 is still the previous one, so neither qualifies. Setting
    // the previous stage to 0 below frees stage 2 again.
    stock(chef().getStuffs(1));
    EXPECT_EQ(drawn(), (std::set{1, 2})) << "if no stage qualifies, any of them is chosen";
    player().setCurrentCookingArenaStageId(0);
    EXPECT_EQ(drawn(), std::set{2});
}

TEST_F(ChefExamRules, BothKindsRunSideBySideAndOutlastARestart) {
    failEachWrite([] { chef().start(1); },
                  [] { return !chef().inChallenge() && chef().getArena(1)->isNew(); });
    // The report may go out only after the start is stored; otherwise a failed write would leave a
    // report of an exam that never began.
    failEachWrite([] { crossover().start(2); }, [] { return reports().empty(); });
    EXPECT_EQ(reports(), std::vector<std::string>{
                             R"(GAUtils.trackEvent("collaboration", "cooking_test", "start_2", 1))"});
    save.restart();
    EXPECT_EQ(chef().getCurrentArena()->getId(), 1);
    EXPECT_NEAR(chef().getLeftTime(), 86400, 60);
    EXPECT_NEAR(crossover().getLeftTime(), 43200, 60);
    // Both series have an exam 1, and starting the one must not touch the flag of the other.
    EXPECT_FALSE(chef().getArena(1)->isNew());
    EXPECT_TRUE(crossover().getArena(1)->isNew());

    const int stage = player().getCurrentCookingArenaStageId();
    chef().finishChallenge();
    EXPECT_FALSE(chef().inChallenge());
    // The stage outlives its exam, since the next draw has to know which one to avoid.
    EXPECT_EQ(player().getCurrentCookingArenaStageId(), stage);
    EXPECT_EQ(crossover().getCurrentArena()->getId(), 2);
}

TEST_F(ChefExamRules, APassTakesTheDishesAndPaysOnlyTheFirstTime) {
    // The rows build on one another: crossover exam 1 raises the ticket status from 0 to 2, and
    // exam 3 raises it from 2 to 6.
    const struct {
        ChefExams& exams;
        int id;
        Numbers gains;
    } cases[] = {
        {chef(), 1, {3, 5, 0, 0}},        {chef(), 4, {0, 0, 1, 0}},      {crossover(), 1, {0, 0, 0, 2}},
        {crossover(), 2, {10, 10, 0, 0}}, {crossover(), 3, {0, 0, 0, 4}},
    };
    for (const auto& row : cases) {
        SCOPED_TRACE(row.exams.getArena(row.id)->getName());
        // Taken once for both passes, so the repeated one must leave the gains exactly as the
        // first made them.
        const Numbers before = wealth();
        for (const Pass expected : {Pass::first, Pass::repeated}) {
            row.exams.start(row.id);
            const auto dishes = row.exams.getCurrentStuffs();
            stock(dishes, 1);
            const size_t reported = reports().size();
            Pass outcome = Pass::refused;
            failEachWrite([&] { outcome = row.exams.pass(); },
                          [&] {
                              return outcome == Pass::refused && row.exams.isReady() &&
                                     reports().size() == reported;
                          });
            EXPECT_EQ(outcome, expected);
            EXPECT_EQ(gainsSince(before), row.gains);
            for (const auto& dish : dishes) EXPECT_EQ(food(dish.foodId).getOwnNum(), 1);
            EXPECT_FALSE(row.exams.inChallenge());
            // The right side counts as 1 or 0: one report for a first crossover pass, none for a
            // repeated one or for the chef's exams.
            EXPECT_EQ(reports().size() - reported, &row.exams == &crossover() && expected == Pass::first);
        }
    }
    EXPECT_TRUE(RecipeManager::getInstance()->hasRecipe(95));
}

TEST_F(ChefExamRules, NoPassWithOneDishShortOrAfterTheEnd) {
    chef().start(3);
    const auto dishes = chef().getCurrentStuffs();
    stock(dishes);
    food(dishes.back().foodId).increaseNum(-1);
    EXPECT_EQ(chef().pass(), Pass::refused);
    stock(dishes);
    EXPECT_TRUE(chef().isReady());
    // The dishes are complete again, so it is the end of the exam alone that refuses the second
    // pass.
    chef().finishChallenge();
    EXPECT_EQ(chef().pass(), Pass::refused);
    EXPECT_FALSE(chef().getArena(3)->isCleared());
}

TEST_F(ChefExamRules, EveryStageAsksForDishesThatARecipeMakes) {
    for (ChefExams* const exams : {&chef(), &crossover()})
        for (const CookingArena* const exam : exams->getAllResources())
            for (const int stage : exam->getStageIds()) {
                const auto dishes = exams->getStuffs(stage);
                EXPECT_FALSE(dishes.empty()) << stage;
                for (const auto& dish : dishes)
                    EXPECT_TRUE(RecipeManager::getInstance()->getRecipeByFoodId(dish.foodId)) << dish.foodId;
            }
}

TEST_F(ChefExamRules, TheDogsTicketAloneBringsOnlyTheDogsCostume) {
    UserDataExtra::create()->setCollaboRewardTicketStatus(4);
    EXPECT_EQ(exchangeCostumeTicket(), CostumeManager::getInstance()->getCostume(4));
    EXPECT_EQ(exchangeCostumeTicket(), nullptr);
}

TEST_F(ChefExamRules, CostumeTicketsAreExchangedOnceAndStayOwedUntilThatCanBeDone) {
    EXPECT_EQ(exchangeCostumeTicket(), nullptr);
    UserDataExtra::create()->setCollaboRewardTicketStatus(6);
    // With nothing unlocked the exchange is put off, not lost: the status of 6 still yields both
    // costumes below, 3 first and then 4.
    player().setLastUnlockedId(0);
    EXPECT_EQ(exchangeCostumeTicket(), nullptr);
    player().setLastUnlockedId(1);
    for (const int id : {3, 4}) {
        const Costume* const costume = CostumeManager::getInstance()->getCostume(id);
        const Costume* given = nullptr;
        failEachWrite([&] { given = exchangeCostumeTicket(); }, [&] { return !given && !costume->isOwn(); });
        EXPECT_EQ(given, costume);
        EXPECT_TRUE(costume->isOwn());
    }
    EXPECT_EQ(exchangeCostumeTicket(), nullptr);
}

}  // namespace
}  // namespace dov
