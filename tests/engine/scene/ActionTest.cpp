#include "engine/action/Action.h"

#include <gtest/gtest.h>

#include "tests/engine/scene/OnStage.h"

namespace dov {
namespace {

class ActionTest : public OnStage {};

TEST_F(ActionTest, MovesAddUpAndEndOnTheirPoint) {
    const ref<Node> node = addNode();
    node->run(moveTo(1, {100, 50}));
    steps(60);
    EXPECT_EQ(node->position(), Vec2(100, 50));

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
    node->run(sequence(removeSelf(), call([&] { said = true; }), delay(1), call([] { ADD_FAILURE(); })));
    steps(120);
    EXPECT_TRUE(said);
    EXPECT_EQ(node->parent(), nullptr);
}

TEST_F(ActionTest, StoppingInsideAStepDropsTheRest) {
    const ref<Node> node = addNode();
    node->run(sequence(call([&] { node->stopAllActions(); }), delay(0.1f), call([] { ADD_FAILURE(); })));
    steps(30);
    EXPECT_FALSE(node->hasActions());
}

TEST_F(ActionTest, RepeatsCarryTheirRemainder) {
    const ref<Node> node = addNode();
    int times = 0;
    node->run(sequence(delay(0.025f), call([&] { ++times; })).forever());
    steps(60);
    EXPECT_EQ(times, 40);

    times = 0;
    node->stopAllActions();
    node->run(sequence(delay(0.1f), call([&] { ++times; })).repeat(3));
    steps(60);
    EXPECT_EQ(times, 3);
    EXPECT_FALSE(node->hasActions());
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
    EXPECT_EQ(node->scale(), 1);

    // An easing over a whole sequence bends the time of both steps and still ends them.
    bool ended = false;
    node->run(
        sequence(scaleTo(0.1f, 2), scaleTo(0.1f, 1), call([&] { ended = true; })).ease(ease::sineInOut));
    steps(12);
    EXPECT_TRUE(ended);
    EXPECT_NEAR(node->scale(), 1, 0.001);
}

TEST_F(ActionTest, EasingsBeginAtZeroAndEndAtOne) {
    const std::vector<Easing> all = {ease::in(2),
                                     ease::out(2),
                                     ease::inOut(3),
                                     ease::quadInOut,
                                     ease::cubicOut,
                                     ease::quintOut,
                                     ease::sineIn,
                                     ease::sineOut,
                                     ease::sineInOut,
                                     ease::expoOut,
                                     ease::expoInOut,
                                     ease::backIn,
                                     ease::backOut,
                                     ease::backInOut,
                                     ease::bounceOut,
                                     ease::elasticOut(),
                                     ease::elasticInOut(0.5f)};
    for (size_t i = 0; i < all.size(); ++i) {
        EXPECT_NEAR(all[i](0), 0, 1e-5) << i;
        EXPECT_NEAR(all[i](1), 1, 1e-5) << i;
        EXPECT_NEAR(all[i](0.5f - 1e-4f), all[i](0.5f + 1e-4f), 0.02) << "jumps in the middle: " << i;
    }
}

TEST_F(ActionTest, WaitsUntilItsNodeIsInTheRunningScene) {
    const ref<Node> node = Node::create();
    node->run(moveBy(0.5f, {10, 0}));
    steps(60);
    EXPECT_EQ(node->position().x, 0);
    root()->addChild(node);
    steps(30);
    EXPECT_NEAR(node->position().x, 10, 1e-4);
}

}  // namespace
}  // namespace dov
