/*
 * Runs actions on nodes for a counted number of frames and checks where the nodes end and when
 * callbacks happen. One step is a sixtieth of a second, so an action of 0.1 seconds ends on the
 * sixth step. An action is a description that can be combined, eased, repeated and run on several
 * nodes, while progress belongs to each run. The tests also stop, restart and remove things from
 * inside running actions.
 */
#include "engine/action/Action.h"

#include "engine/scene/Timers.h"
#include "tests/engine/scene/SceneFixture.h"

namespace dov {
namespace {

class ActionTest : public SceneFixture {};

TEST_F(ActionTest, MovesAddUpAndEndOnTheirPoint) {
    const ref<Node> node = addNode();
    node->run(moveTo(1, {100, 50}));
    steps(60);
    EXPECT_EQ(node->position(), Vec2(100, 50));

    // Both run at once and must add their shares instead of overwriting the position. Halfway, x
    // is 100 + 20 and y is 50 plus the full jump height of 30.
    node->run(moveBy(0.5f, {40, 0}));
    node->run(jumpBy(0.5f, {0, 0}, 30, 1));
    steps(15);
    EXPECT_NEAR(node->position().x, 120, 0.01);
    EXPECT_NEAR(node->position().y, 80, 0.01);
    steps(15);
    EXPECT_NEAR(node->position().x, 140, 0.01);
    EXPECT_NEAR(node->position().y, 50, 0.01);
}

TEST_F(ActionTest, SequenceRunsEachStepOnceAndInTime) {
    const ref<Node> node = addNode();
    std::string order;
    const auto say = [&](char c) { return call([&order, c] { order += c; }); };
    node->run(sequence(say('a'), delay(0.1f), say('b'), say('c'), delay(0.1f), say('d')));
    // Five steps are 0.083 seconds, still short of the first delay. The sixth reaches it, and both
    // calls that take no time follow in the same frame.
    steps(5);
    EXPECT_EQ(order, "a");
    steps(1);
    EXPECT_EQ(order, "abc");
    steps(6);
    EXPECT_EQ(order, "abcd");
    EXPECT_FALSE(node->hasActions());
}

TEST_F(ActionTest, StepsAfterRemoveSelfStillRun) {
    const ref<Node> node = addNode();
    bool said = false;
    // The node leaves the scene in the middle of the outer sequence. The call right after it still
    // runs in that frame, but the one second delay never ends, as time stops for a node outside
    // the scene.
    const Act leave = sequence(delay(0.1f), removeSelf());
    node->run(sequence(leave, call([&] { said = true; }), delay(1), call([] { ADD_FAILURE(); })));
    steps(120);
    EXPECT_TRUE(said);
    EXPECT_EQ(node->parent(), nullptr);
}

TEST_F(ActionTest, StoppingInsideAStepDropsTheRest) {
    const ref<Node> node = addNode();
    // The stop also hits the sequence that is making this call, so nothing after it may run.
    node->run(sequence(call([&] { node->stopAllActions(); }), delay(0.1f), call([] { ADD_FAILURE(); })));
    steps(30);
    EXPECT_FALSE(node->hasActions());
}

TEST_F(ActionTest, MayStopAndStartItselfAgain) {
    const ref<Node> node = addNode();
    int times = 0;
    // The variable must exist before the callback can refer to it, so it starts with a
    // placeholder.
    Act again = delay(0);
    again = sequence(call([&] {
                         // The first two rounds stop themselves and start a new one before their
                         // move begins. The third returns and goes on to the move, so x ends at 10
                         // and not at 30.
                         if (++times == 3) return;
                         node->stopAllActions();
                         node->run(again);
                     }),
                     moveBy(0.1f, {10, 0}));
    node->run(again);
    steps(30);
    EXPECT_EQ(times, 3);
    EXPECT_NEAR(node->position().x, 10, 1e-4);
}

TEST_F(ActionTest, IsWrittenOnceForManyNodes) {
    const Act hop = moveBy(0.5f, {10, 0});
    const ref<Node> first = addNode();
    const ref<Node> second = addNode();
    first->run(sequence(delay(0.1f), hop));
    second->run(sequence(delay(0.2f), hop, hop));
    second->run(together(hop, hop));
    steps(90);
    EXPECT_NEAR(first->position().x, 10, 1e-4);
    // Two moves one after the other and two side by side make 4 times 10.
    EXPECT_NEAR(second->position().x, 40, 1e-4);
}

TEST_F(ActionTest, WhatStartsTogetherEndsTogether) {
    const ref<Node> before = addNode();
    const ref<Node> starter = addNode();
    const ref<Node> after = addNode();
    for (const ref<Node>& node : {before, starter, after})
        node->run(delay(10));  // fixes the order in which the nodes are updated
    int ended = 0;
    // The move and the timer last 4.5 frames, so both are due on the fifth. The node updated
    // before the starter and the one updated after it must still finish in the same frame, whether
    // an action or a timer started them.
    const auto start = [&] {
        for (const ref<Node>& node : {before, after}) {
            node->setPosition(0, 0);
            node->run(moveBy(0.075f, {10, 0}));
            node->timers().once("look", 0.075, [&] {
                ++ended;
                EXPECT_NEAR(before->position().x, 10, 1e-4);
                EXPECT_NEAR(after->position().x, 10, 1e-4);
            });
        }
    };
    starter->run(call(start));
    steps(1 + 4);
    EXPECT_EQ(ended, 0);
    steps(1);
    EXPECT_EQ(ended, 2);
    starter->timers().once("start", 0, start);
    steps(1 + 5);
    EXPECT_EQ(ended, 4);
}

TEST_F(ActionTest, RepeatsCarryTheirRemainder) {
    const ref<Node> node = addNode();
    int times = 0;
    // A round takes 1.5 frames. Carrying the rest over gives 40 rounds in a second; starting
    // afresh on a frame would give 30.
    node->run(sequence(delay(0.025f), call([&] { ++times; })).forever());
    steps(60);
    EXPECT_EQ(times, 40);

    times = 0;
    node->stopAllActions();
    node->run(sequence(delay(0.1f), call([&] { ++times; })).repeat(3));
    steps(60);
    EXPECT_EQ(times, 3);
    EXPECT_FALSE(node->hasActions());

    times = 0;
    node->run(call([&] { ++times; }).repeat(3));  // takes no time, and still happens three times
    steps(1);
    EXPECT_EQ(times, 3);
    // Without a duration, an endless repeat runs once per frame instead of looping forever inside
    // one: 3 + 4 = 7.
    node->run(call([&] { ++times; }).forever());
    steps(4);
    EXPECT_EQ(times, 7);
}

TEST_F(ActionTest, EasingReachesTheEndAndMayOvershoot) {
    const ref<Node> node = addNode();
    node->setScale(0);
    node->run(scaleTo(0.2f, 1).ease(ease::backOut));
    float largest = 0;
    for (int i = 0; i < 12; ++i) {
        steps(1);
        largest = std::max(largest, node->scale());
    }
    EXPECT_GT(largest, 1.05f);
    // Compared exactly, because the last step must set the target itself and not a rounded value
    // near it.
    EXPECT_EQ(node->scale(), 1);

    // Easing a whole sequence changes the timing of both steps, but both must still end.
    bool ended = false;
    node->run(
        sequence(scaleTo(0.1f, 2), scaleTo(0.1f, 1), call([&] { ended = true; })).ease(ease::sineInOut));
    steps(12);
    EXPECT_TRUE(ended);
    EXPECT_NEAR(node->scale(), 1, 0.001);
}

TEST_F(ActionTest, EasingsBeginAtZeroAndEndAtOne) {
    const std::vector<Easing> all = {
        ease::in(2),     ease::inOut(3),  ease::quadInOut,    ease::cubicOut,
        ease::quintOut,  ease::sineIn,    ease::sineOut,      ease::sineInOut,
        ease::expoOut,   ease::expoInOut, ease::backIn,       ease::backOut,
        ease::backInOut, ease::bounceOut, ease::elasticOut(), ease::elasticInOut(0.5f)};
    for (size_t i = 0; i < all.size(); ++i) {
        EXPECT_NEAR(all[i](0), 0, 1e-5) << i;
        EXPECT_NEAR(all[i](1), 1, 1e-5) << i;
        // Easings built from two halves join at 0.5, so the values just before and after it must
        // nearly agree.
        EXPECT_NEAR(all[i](0.5f - 1e-4f), all[i](0.5f + 1e-4f), 0.02) << "jumps in the middle: " << i;
    }
}

TEST_F(ActionTest, WaitsUntilItsNodeIsInTheRunningScene) {
    const ref<Node> node = Node::create();
    node->run(moveBy(0.5f, {10, 0}));
    // A whole second passes outside the scene without using up any of the move.
    steps(60);
    EXPECT_EQ(node->position().x, 0);
    root()->addChild(node);
    steps(30);
    EXPECT_NEAR(node->position().x, 10, 1e-4);
}

}  // namespace
}  // namespace dov
