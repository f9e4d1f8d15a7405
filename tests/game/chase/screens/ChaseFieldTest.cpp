/*
 * Tests the playing field in two layers and supplies pictures of it. ChaseField drives a bare
 * ChaseStageLayer, set to ready by hand, and looks at single steps, stuns, pickups and hints.
 * ChaseRuns plays a complete ChaseRun with countdown, clock and target, feeding it taps between
 * frames until one of its two callbacks ends the chase. Both send their taps through the
 * InputRouter, so the real buttons are exercised. The gallery instead calls move directly from a
 * timed sequence.
 */
#include "engine/app/FrameLoop.h"
#include "engine/audio/Audio.h"
#include "engine/event/InputRouter.h"
#include "game/chase/Events.h"
#include "game/chase/StageManager.h"
#include "game/chase/screens/ChaseObject.h"
#include "game/chase/screens/ChaseRun.h"
#include "game/chase/screens/ChaseStageLayer.h"
#include "game/chase/screens/DogGame.h"
#include "game/core/DogPowerManager.h"
#include "game/core/tables/ResourceUtils.h"
#include "tests/support/Chasing.h"
#include "tests/support/Gallery.h"
#include "tests/support/GameTest.h"

namespace dov {
namespace {

using State = ChaseStageLayer::GAME_STATE;
using Cell = ChaseStageLayer::PositionInGrid;

void fingerDown(Vec2 point, int finger = 0) { InputRouter::get().touchBegan(finger, point); }
void lift(Vec2 point, int finger = 0) { InputRouter::get().touchEnded(finger, point); }

struct ChaseField : GameTest {
    void begin(const std::vector<std::string>& rows, const std::vector<int>& foods = {501}) {
        // A test may begin several fields in turn; the previous one has to go first, or it would
        // stay on the screen beside the new one.
        if (field) field->removeFromParent();
        field = show(ChaseStageLayer::create(*drawnStage(rows), 1, HuntEventManager::solo, foods));
        field->setState(State::ready);
    }
    /// Taps a button and returns in the frame in which the dog lands.
    void step(Vec2 button) {
        fingerDown(button);
        lift(button);
        // A step has to be over within 0.1 seconds. The state is then whatever the landing led to,
        // such as ready or stunned.
        EXPECT_TRUE(until([&] { return field->getState() != State::stepping; }, 0.1));
    }
    double secondsUntilReady() {
        int frames = 0;
        // The cap of 300 frames ends the loop for a field that never becomes ready; the caller's
        // comparison then fails instead of the test hanging.
        for (; field->getState() != State::ready && frames < 300; ++frames) frame();
        return frames * Director::stepSeconds;
    }
    Cell dog() const { return field->getChara()->getPositionInGrid(); }
    static void teach(int power, int level) {
        DogPowerManager::getInstance()->getDogPowerData(power)->changeLevel(level);
    }

    ref<ChaseStageLayer> field;
};

TEST_F(ChaseField, TheDogStepsAsideAndAtTheEdgesStraightOn) {
    begin(std::vector<std::string>(9, "..."));
    const Vec2 start = field->getChara()->worldPoint({});
    // Cells are lane and row. The dog starts in the middle at {1, 0}, and each tap takes it one
    // row on. At the edge the lane stays: a right step from {2, 3} leads to {2, 4}.
    const std::pair<Vec2, Cell> steps[] = {{stepLeft, {0, 1}},  {stepRight, {1, 2}}, {stepRight, {2, 3}},
                                           {stepRight, {2, 4}}, {stepLeft, {1, 5}},  {stepLeft, {0, 6}}};
    for (const auto& [button, cell] : steps) {
        step(button);
        EXPECT_EQ(dog(), cell) << cell.y;
    }
    EXPECT_LT((field->getChara()->worldPoint({}) - start).length(), 0.1f) << "the world moves, not the dog";
}

TEST_F(ChaseField, ATapCountsAtOnceEvenWhileTheOtherThumbIsDownButNotDuringAStep) {
    begin(std::vector<std::string>(9, "..."));
    fingerDown(stepRight, 0);
    // The new cell is set by the touch itself, before any frame has passed and before the finger
    // is lifted.
    EXPECT_EQ(dog(), (Cell{1, 1}));
    fingerDown(stepLeft, 1);
    lift(stepLeft, 1);
    // The second thumb tapped during the step, and that tap is dropped, not saved for later. After
    // the wait the same button works, although the first thumb is still down.
    EXPECT_EQ(dog(), (Cell{1, 1}));
    wait(0.1);
    fingerDown(stepLeft, 1);
    EXPECT_EQ(dog(), (Cell{0, 2}));
    lift(stepLeft, 1);
    lift(stepRight, 0);
}

TEST_F(ChaseField, ObstaclesStunUnlessAPowerIsLeft) {
    const struct {
        const char* obstacle;
        int power, level;
        const char* firstLook;
        double first, second;
    } cases[] = {
        {"o", DogPowerManager::holeJump, 1, "crash", 1, 1},
        {"^", DogPowerManager::rockBreak, 1, "drop", 1.7, 1.7},
        {"o", DogPowerManager::rockBreak, 1, "wait", 0, 1},
        {"^", DogPowerManager::holeJump, 1, "hold", 0, 1.7},
        {"o", DogPowerManager::knockDown, 3, "crash", 0.7, 0.7},
    };
    for (const auto& [obstacle, power, level, firstLook, first, second] : cases) {
        SCOPED_TRACE(format("%s with power %d", obstacle, power));
        teach(power, level);
        begin({".", obstacle, obstacle});
        // The power is taken away again after the field was made, yet it still works there: the
        // field goes by the levels it found at its creation. This also keeps the power out of the
        // next case.
        teach(power, 0);
        step(stepLeft);
        // Even a spared dog passes through the stunned state, but it is ready again within the
        // tolerance of 0.02 seconds.
        EXPECT_EQ(field->getState(), State::stunned);
        EXPECT_EQ(field->getChara()->getCurrentLabel(), firstLook);
        EXPECT_EQ(sees("!!!"), first == 0);
        EXPECT_NEAR(secondsUntilReady(), first, 0.02);
        step(stepLeft);
        EXPECT_NEAR(secondsUntilReady(), second, 0.02);
    }
}

TEST_F(ChaseField, ALandingBeyondTheStageMeetsNothing) {
    std::vector<int> foods;
    int dia = 0;
    Listeners heard;
    heard.on(events::pickupItem, [&](int food) { foods.push_back(food); });
    heard.on(events::pickupDia, [&] { ++dia; });
    begin({".", "+", "*"}, {507});
    // The third and fourth steps land behind the last drawn row. They must neither fail nor pick
    // up the food or the dia a second time.
    for (int i = 0; i < 4; ++i) step(stepLeft);
    EXPECT_EQ(foods, std::vector{507});
    EXPECT_EQ(dia, 1);

    begin({".", "*", "o"}, {});
    step(stepLeft);
    EXPECT_EQ(foods.size(), 1u) << "in a stage without foods, their cells must be empty";
    step(stepLeft);
    // The rock's stun has to run out first, since a tap during it would not move the dog past the
    // end.
    secondsUntilReady();
    step(stepLeft);
    EXPECT_EQ(field->getState(), State::ready);
}

TEST_F(ChaseField, AFinishedFieldStaysFinished) {
    begin({".", "o", "."});
    step(stepLeft);
    field->setState(State::finished);
    // Six seconds outlast both the stun that was running and the five idle seconds before a hint,
    // so neither timer may bring the field back to life.
    wait(6);
    step(stepLeft);
    EXPECT_EQ(dog(), (Cell{0, 1}));
    EXPECT_FALSE(sees("ボタンをタップ"));
}

TEST_F(ChaseField, AHintComesAfterFiveIdleSeconds) {
    begin({".", ".", "."});
    wait(4.9);
    EXPECT_FALSE(sees("ボタンをタップ"));
    wait(0.2);
    EXPECT_TRUE(sees("ボタンをタップ"));
    step(stepLeft);
    EXPECT_FALSE(sees("ボタンをタップ"));
}

TEST_F(ChaseField, WhatLiesFarAheadAppearsAndTheLandNeverRunsOut) {
    std::vector<std::string> rows(60, "...");
    rows[52] = ".o.";
    begin(rows);
    // The dog stops in row 50, so the obstacle in row 52 is still ahead and has to be visible by
    // now.
    for (int i = 0; i < 50; ++i) step(stepLeft);
    for (const char* what : {"1_stone.png", "1_road.png", "1_item.png", "1_cell.png", "1_cell_assist.png"})
        EXPECT_TRUE(sees(format("hunt_game_%s", what))) << what;
}

/// Plays whole chases as on the phone: frame by frame, with taps between the frames.
struct ChaseRuns : GameTest {
    struct Result {
        bool isCaught = false;
        bool isOver = false;
        int distance = 0;
        int secondsLeft = 0;
        int row = 0;
        bool operator==(const Result&) const = default;
    };
    Result play(const Stage& stage, const std::vector<Vec2>& buttons, int tapsPerSecond,
                int framesPerSecond = 60, HuntEventManager::HuntMemberType member = HuntEventManager::solo) {
        Result result;
        const ref<ChaseRun> run = show(ChaseRun::create(stage, ChaseRun::Setup{1, 1, member}));
        run->onCaught = [&] { result.isCaught = result.isOver = true; };
        run->onTimeOver = [&] { result.isOver = true; };
        run->startGame();
        // Lets the countdown pass, so that the first tap meets a field that is ready.
        wait(3.1);
        double pending = 0;
        size_t taps = 0;
        // Gives up after 40 simulated seconds; isOver is then still false.
        for (int frames = 0; !result.isOver && frames < 40 * framesPerSecond; ++frames) {
            // Whole-number division sets the gap between taps: 60 frames and 3 taps give one every
            // 20 frames. More taps than frames per second would make the divisor zero.
            if (frames % (framesPerSecond / tapsPerSecond) == 0 && taps < buttons.size()) {
                fingerDown(buttons[taps]);
                lift(buttons[taps++]);
            }
            // Passes on the time of one screen frame; pending carries what is left over from one
            // call to the next.
            frameLoop::catchUp(pending, 1.0 / framesPerSecond);
        }
        result.distance = run->getRace().getDistance();
        result.secondsLeft = run->getRace().getSecondsLeft();
        result.row = run->getField().getChara()->getPositionInGrid().y;
        run->removeFromParent();
        return result;
    }
};

TEST_F(ChaseRuns, OnlyCleanStepsCloseTheGap) {
    const std::vector<Vec2> buttons(20, stepLeft);
    EXPECT_EQ(play(*drawnStage({"."}), buttons, 3).row, 5);
    DogPowerManager::getInstance()->getDogPowerData(DogPowerManager::rockBreak)->changeLevel(1);
    // The catch takes five clean steps. Here the step that rockBreak saves and the one that stuns
    // both count for nothing, which makes 2 + 5 = 7 rows.
    EXPECT_EQ(play(*drawnStage({".", "o", "^"}), buttons, 3).row, 7);
}

TEST_F(ChaseRuns, TheTargetGainsUntilTheTimeIsOver) {
    const Result result = play(*drawnStage({"."}, {{"limit_time_sec", "2"}, {"target_speed", "3"}}), {}, 3);
    // The target starts 100 ahead and gains 3 at a time, 8 times a second and once more: 3 * 17 =
    // 51, so the chase ends at 151.
    EXPECT_EQ(result, (Result{false, true, 100 + 3 * (2 * 8 + 1), 0, 0}));
}

TEST_F(ChaseRuns, TheClockWarnsOnceOfEachSecondFromFiveOn) {
    play(*drawnStage({"."}, {{"limit_time_sec", "8"}}), {}, 3);
    // One sound for each of the seconds 5, 4, 3, 2, 1 and 0.
    EXPECT_EQ(audio::playCount("sounds/10003_se_hurryup.mp3"), 6);
}

TEST_F(ChaseRuns, EveryStageCanBeWonByADogWithoutPowers) {
    constexpr int firstStages = 8;
    int played = 0;
    for (const char* table : {"minigame_stages.json", "arena_stages.json"}) {
        for (const MasterDataRow& row : ResourceUtils::getMasterData(table)) {
            const ref<Stage> stage = Stage::create(row);
            const int tapsPerSecond = stage->getId() <= firstStages ? 3 : 6;
            EXPECT_TRUE(play(*stage, wayThrough(*stage), tapsPerSecond).isCaught)
                << table << " " << stage->getId();
            ++played;
        }
    }
    // Guards the loops themselves, since an empty table would otherwise pass without a single
    // chase.
    EXPECT_EQ(played, 40 + 20);
}

TEST_F(ChaseRuns, EndTheSameAtSixtyAndAtThirtyFrames) {
    const ref<Stage> stage = StageManager::getStage(32);
    // At 5 taps a second, 200 taps last for the full 40 seconds that play allows.
    const std::vector<Vec2> clumsy(200, stepRight);
    for (const auto& [buttons, wins] : {std::pair{wayThrough(*stage), true}, {clumsy, false}}) {
        const Result smooth = play(*stage, buttons, 5, 60);
        EXPECT_EQ(smooth.isCaught, wins);
        // Compares the whole result, so distance, seconds left and row must agree as well as the
        // outcome. The taps fall at the same times, every 12 frames at 60 and every 6 at 30.
        EXPECT_EQ(play(*stage, buttons, 5, 30), smooth);
    }
}

ref<Node> running(int stageId, int stageType,
                  HuntEventManager::HuntMemberType member = HuntEventManager::solo) {
    const ref<Stage> stage = StageManager::getStage(stageId);
    const ref<ChaseRun> run = ChaseRun::create(*stage, ChaseRun::Setup{1, stageType, member, {501}});
    ChaseStageLayer& field = run->getField();
    field.setState(State::ready);
    std::vector<Act> steps;
    for (const Vec2 button : wayThrough(*stage)) {
        if (steps.size() == 12) break;
        const auto way =
            button == stepLeft ? ChaseStageLayer::MoveDir::left : ChaseStageLayer::MoveDir::right;
        // The pause is a little longer than a step may take, because a move during a step would be
        // lost. The reference to the field stays valid as the sequence runs on the chase that
        // holds it.
        steps.push_back(sequence(call([&field, way] { field.move(way); }), delay(0.11f)));
    }
    // In a pair hunt no steps are run, so that picture shows the dog at its start.
    if (member == HuntEventManager::solo) run->run(sequence(steps));
    return run;
}

GALLERY("chase_field_1", [] { return running(1, 1); })
GALLERY("chase_field_2", [] { return running(13, 2); })
GALLERY("chase_field_3", [] { return running(18, 3); })
GALLERY("chase_field_4", [] { return running(31, 4); })
GALLERY("chase_field_pair", [] { return running(8, 1, HuntEventManager::pairHost); })

}  // namespace
}  // namespace dov
