/*
 * Changes scenes at random moments, also from inside scene callbacks, and checks that the director
 * still settles in a consistent state. Each guest layer tracks its own place in the life cycle and
 * reports a callback that comes out of order. A second test checks that actions survive under a
 * pushed scene but are released once their scene has gone for good.
 */
#include "engine/scene/Director.h"

#include <memory>
#include <random>

#include "engine/scene/FadeTransition.h"
#include "tests/engine/scene/SceneFixture.h"

namespace dov {
namespace {

/// Checks that its callbacks arrive in order. A test can change the scene in any of them.
class Guest : public Made<Guest, Layer> {
  public:
    enum State { outside, entered, settled, leaving };
    // Counts guests between entering and leaving, across all scenes of a test.
    static inline int running = 0;

    bool init(std::function<void()> meddles) {
        meddle = std::move(meddles);
        return Layer::init();
    }
    void onEnter() override {
        Layer::onEnter();
        go(outside, entered);
        ++running;
    }
    void onEnterTransitionDidFinish() override {
        Layer::onEnterTransitionDidFinish();
        go(entered, settled);
    }
    void onExitTransitionDidStart() override {
        Layer::onExitTransitionDidStart();
        go(settled, leaving);
    }
    void onExit() override {
        Layer::onExit();
        go(leaving, outside);
        --running;
    }
    State state = outside;

  private:
    void go(State from, State to) {
        EXPECT_EQ(state, from) << "on the way to " << to;
        // The state changes before the test may interfere, because a scene change made there can
        // lead straight to the next callback of this same guest.
        state = to;
        meddle();
    }
    std::function<void()> meddle;
};

class DirectorTest : public SceneFixture {};

TEST_F(DirectorTest, ScenesMayBeChangedFromAnywhere) {
    for (unsigned seed = 1; seed <= 100; ++seed) {
        SCOPED_TRACE(seed);
        // The sequence depends on the seed alone, so a failing round can be repeated from the
        // number in the trace.
        std::minstd_rand random(seed);
        const auto roll = [&](int sides) { return static_cast<int>(random() / 7 % sides); };
        director().runScene(Scene::create());
        int depth = 1;
        // Declared empty first, because the two functions call each other: a change builds a guest
        // that may meddle, and meddling may cause a change.
        std::function<void()> change;
        const auto meddle = [&] {
            if (roll(12) == 0) change();
        };
        change = [&] {
            ref<Scene> next = Scene::with<Guest>(meddle);
            // Fades last 0 to 3 thirtieths of a second, which is up to 6 frames and includes a
            // fade without any duration.
            if (roll(2)) next = FadeTransition::create(static_cast<float>(roll(4)) / 30, next);
            const int kind = roll(4);
            if (kind == 0) {
                director().pushScene(next);
                ++depth;
            } else if (kind == 1 && depth > 1) {
                director().popScene();
                --depth;
            } else {
                director().replaceScene(next);
            }
        };
        for (int i = 0; i < 40; ++i) {
            change();
            // Sometimes asks for a second change before any frame has dealt with the first.
            if (roll(3) == 0) change();
            steps(roll(8));
        }
        for (int i = 0; i < 1000 && director().isInTransition(); ++i) steps(1);
        ASSERT_FALSE(director().isInTransition());
        ASSERT_FALSE(director().hasEnded());
        // Scenes lower on the stack have left, so just the guest on top may count as running.
        EXPECT_EQ(Guest::running, 1);
        const auto* const guest = dynamic_cast<Guest*>(director().runningScene()->children()[0].get());
        ASSERT_TRUE(guest);
        EXPECT_EQ(guest->state, Guest::settled);
        director().clear();
        EXPECT_EQ(Guest::running, 0);
        EXPECT_EQ(Node::alive(), 1) << "only the fixture's own first scene is left";
    }
}

TEST_F(DirectorTest, WhatRunsOnASceneEndsWithIt) {
    const ref<Node> node = addNode();
    auto kept = std::make_shared<int>();
    const std::weak_ptr<int> isKept = kept;
    // The action holds the node and the node holds the action, so counting references alone would
    // never free them. The pointer is moved in, which leaves the action as its sole owner and lets
    // the weak pointer show when it dies.
    node->run(
        sequence(delay(1), call([node, kept = std::move(kept)] { ADD_FAILURE(); })));  // a reference cycle
    director().pushScene(Scene::create());
    steps(1);
    EXPECT_TRUE(node->hasActions()) << "a scene below another one keeps its actions";
    director().popScene();
    steps(1);
    director().replaceScene(Scene::create());
    steps(1);
    EXPECT_TRUE(isKept.expired());
}

}  // namespace
}  // namespace dov
