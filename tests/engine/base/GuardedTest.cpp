/*
 * Lets callbacks of many kinds throw and checks that the engine carries on with their neighbours.
 * Each failing callback is paired with a healthy one registered after it that raises a shared
 * counter, so the count after each step shows whether an exception stopped more than its own call.
 */
#include "engine/base/Guarded.h"

#include <stdexcept>

#include "engine/event/InputRouter.h"
#include "engine/scene/Timers.h"
#include "tests/engine/scene/SceneFixture.h"
#include "tests/support/LogWatch.h"

namespace dov {
namespace {

Event<> bell{"NotifTestBell"};

/// Throws in callbacks, and counts those that still run afterwards.
class GuardedTest : public SceneFixture {
  protected:
    static void fail(const char* place) { throw std::runtime_error(place); }
    int went = 0;
};

TEST_F(GuardedTest, AFaultOfTheGameEndsOnlyItsOwnCall) {
    const auto goOn = [this] { ++went; };
    const ref<Node> node = addNode();
    node->run(sequence(call([] { fail("action"); }), call(goOn)));
    node->run(call(goOn));
    node->timers().every("tick", 0, [] { fail("timer"); });
    node->timers().every("later", 0, goOn);
    Timers free;
    free.every("tick", 0, [] { fail("free timer"); });
    free.every("later", 0, goOn);
    node->on(bell, [] { fail("event"); });
    node->on(bell, goOn);
    node->onKey([](Key) { fail("key"); });
    node->onKey([&](Key) { goOn(); });
    director().post([] { fail("task"); });
    director().post(goOn);
    struct Broken : Made<Broken, Node> {
        // The base call comes first, so the node has already entered when the exception leaves.
        void onEnter() override { Node::onEnter(), fail("scene"); }
    };
    const ref<Scene> next = Scene::create();
    const ref<Node> healthy = Node::create();
    next->addChild(Broken::create());
    next->addChild(healthy);

    bell.send();
    InputRouter::get().keyReleased(Key::back);
    EXPECT_EQ(went, 2);
    steps(1);
    // One step adds five: the rest of the sequence, the separate action, the node's timer, the
    // free timer and the posted task.
    EXPECT_EQ(went, 7);
    steps(1);
    EXPECT_EQ(went, 9) << "both timers still run";
    director().replaceScene(next);
    steps(1);
    EXPECT_TRUE(healthy->isRunning());
    // Seven places throw: action, timer, free timer, event, key, task and scene. The later frames
    // must not add a second entry for either timer.
    EXPECT_EQ(tests::takeErrors().size(), 7U) << "each exception is logged once";
}

}  // namespace
}  // namespace dov
