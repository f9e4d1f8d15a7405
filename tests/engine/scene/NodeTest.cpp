/*
 * Builds small node trees in a running scene and checks placement, drawing order, touches, timers,
 * life cycle callbacks and events. Tests act through the director and the input router as a
 * running game would, then compare a recorded string or count. Many remove nodes, cancel timers or
 * change scenes from inside a callback, where the code being run may lose its owner. Frames are
 * counted by steps of a sixtieth of a second.
 */
#include "engine/scene/Node.h"

#include "engine/event/InputRouter.h"
#include "engine/graphics/Canvas.h"
#include "engine/scene/FadeTransition.h"
#include "engine/scene/Timers.h"
#include "engine/widget/Menu.h"
#include "tests/engine/scene/SceneFixture.h"

namespace dov {
namespace {

class NodeTest : public SceneFixture {
  protected:
    // Began and ended share the same touch number, so the router sees one complete touch.
    static void tap(Vec2 at) {
        InputRouter::get().touchBegan(0, at);
        InputRouter::get().touchEnded(0, at);
    }
    /// A box at the given place that records its letter when it is touched.
    ref<Node> touchBox(const char* letter, Vec2 at, bool swallows, int z = 0) {
        ref<Node> node = Node::create();
        node->setSize({100, 100});
        node->setPosition(at);
        node->touch().swallows = swallows;
        // The callback is stored in the node, so it keeps a plain pointer to it; a counted
        // reference would keep the node alive forever.
        node->touch().began = [this, letter, self = node.get()](const Touch& touch) {
            // The touch is converted to the node's own coordinates, so the box starts at zero
            // wherever the node stands.
            if (!Rect({0, 0}, self->size()).contains(touch.in(*self))) return false;
            heard += letter;
            return true;
        };
        root()->addChild(node, z);
        return node;
    }
    std::string heard;
    std::string old;
    std::string next;
};

TEST_F(NodeTest, PlacesByAnchorScaleAndRotation) {
    const ref<Node> outer = addNode();
    outer->setPosition(100, 100);
    outer->setScale(2);
    const ref<Node> inner = Node::create();
    inner->setSize({40, 20});
    inner->setAnchor({0.5f, 0.5f});
    inner->setPosition(10, 10);
    inner->setRotation(90);
    outer->addChild(inner);
    // The corner lies at (-20, -10) from the anchor. A clockwise quarter turn makes that (-10,
    // 20), the position moves it to (0, 30), and the outer node doubles and shifts it to (100,
    // 160).
    const Vec2 corner = inner->worldPoint({0, 0});
    EXPECT_NEAR(corner.x, 100 + 2 * (10 - 10), 1e-3);  // clockwise: the lower left corner goes up
    EXPECT_NEAR(corner.y, 100 + 2 * (10 + 20), 1e-3);
    const Vec2 back = inner->ownPoint(corner);
    EXPECT_NEAR(back.x, 0, 1e-3);
    EXPECT_NEAR(back.y, 0, 1e-3);

    // A layer is placed by its corner, but scales around its centre.
    const ref<Layer> layer = Layer::create();
    layer->setScale(0.5f);
    root()->addChild(layer);
    // At half scale just the centre maps to itself, so this point shows what the layer scales
    // around.
    EXPECT_EQ(layer->worldPoint({426, 568}), Vec2(426, 568));
}

class Painter : public Made<Painter, Node> {
  public:
    bool init(std::string& log, const char* called) {
        // Keeps the address of the caller's string, which must outlive the painter.
        text = &log;
        setName(called);
        return true;
    }
    void draw(Canvas&, const Affine&, Color shown) override {
        *text += name() + std::to_string(shown.a) + " ";
    }

  private:
    std::string* text = nullptr;
};

TEST_F(NodeTest, DrawsInItsOrderAndPassesOpacityOnlyWhereSwitchedOn) {
    std::string seen;
    const ref<Node> parent = Painter::create(seen, "parent");
    root()->addChild(parent);
    // Added out of order on purpose. Children are sorted by z, equal ones keep the order in which
    // they were added, and a negative z is drawn before the parent.
    for (const auto& [name, z] : {std::pair{"front", 1}, {"first", 0}, {"second", 0}, {"shadow", -1}})
        parent->addChild(Painter::create(seen, name), z);
    const ref<Node> grandchild = Painter::create(seen, "grandchild");
    parent->childByName("second")->addChild(grandchild);
    const auto look = [&] {
        seen.clear();
        Canvas canvas;
        director().draw(canvas);
        return seen;
    };
    // Until passing on is switched on, the opacity of 51 affects the parent alone.
    parent->setOpacity(51);
    EXPECT_EQ(look(), "shadow255 parent51 first255 second255 grandchild255 front255 ");
    // This reaches the direct children. "second" does not pass it on itself, so the grandchild
    // stays at 255.
    parent->setCascadesOpacity(true);
    EXPECT_EQ(look(), "shadow51 parent51 first51 second51 grandchild255 front51 ");
    parent->cascadeOpacityToAll();
    // A new z of 2 moves this child behind the others in the drawing order, so it now appears last
    // in the log.
    parent->childByName("first")->setZ(2);
    parent->childByName("front")->setVisible(false);
    EXPECT_EQ(look(), "shadow51 parent51 second51 grandchild51 first51 ");
}

TEST_F(NodeTest, FrontNodesHearTouchesFirstAndMaySwallowThem) {
    touchBox("a", {0, 0}, false);
    touchBox("b", {0, 0}, false);
    touchBox("c", {50, 0}, true, -1);
    touchBox("d", {0, 0}, false, -2);
    // Here "b" was added after "a" and lies in front of it. "c" begins at x = 50, so it is missed
    // and cannot keep the touch from "d".
    tap({10, 10});
    EXPECT_EQ(heard, "bad");
    heard.clear();
    // Now "c" is hit and swallows the touch, so "d" behind it hears nothing.
    tap({60, 10});
    EXPECT_EQ(heard, "bac");
}

TEST_F(NodeTest, AnythingMayGoInsideItsOwnCallback) {
    const ref<Menu> menu = Menu::create();
    ref<MenuItem> item = MenuItem::create();
    item->setSize({50, 50});
    item->setPosition(25, 25);
    bool tapped = false;
    item->setCallback([&tapped, menu = menu.get()](MenuItem& sender) {
        // Clears the very function that is running, which still uses its captures in the next
        // lines. The caller must therefore keep the function alive until it returns.
        sender.setCallback({});
        menu->removeFromParent();
        tapped = true;
    });
    menu->add(item);
    // Gives up the test's own reference, so the menu alone keeps the item.
    item = nullptr;
    root()->addChild(menu);
    tap({25, 25});
    EXPECT_TRUE(tapped);

    const ref<Node> node = addNode();
    node->timers().every("tick", 0.1, [node = node.get()] {
        // The running timer cancels itself and then takes its node out of the scene, all while the
        // timers are being worked through.
        node->timers().cancelAll();
        node->removeFromParent();
    });
    node->scheduleUpdate();
    steps(20);

    const ref<Node> keyed = addNode();
    keyed->onKey([&](Key key) {
        EXPECT_EQ(key, Key::back);
        keyed->removeFromParent();
    });
    InputRouter::get().keyReleased(Key::back);
    // The second release comes after the node has gone, and must find no trace of it.
    InputRouter::get().keyReleased(Key::back);
}

TEST_F(NodeTest, MovingToAnotherParentKeepsWhatRuns) {
    const ref<Node> first = addNode();
    const ref<Node> second = addNode();
    const ref<Node> child = Node::create();
    first->addChild(child);
    int ticks = 0;
    // An interval of zero fires once per frame, so ticks equal the steps spent in the scene.
    child->timers().every("tick", 0, [&] { ++ticks; });
    steps(2);
    // Adding to a new parent also takes the child from the old one. The timer must survive the
    // move, giving 2 + 2 ticks, and pause after the removal below.
    second->addChild(child);
    steps(2);
    EXPECT_EQ(ticks, 4);
    EXPECT_TRUE(first->children().empty());
    child->removeFromParent();
    steps(2);
    EXPECT_EQ(ticks, 4);
}

TEST_F(NodeTest, TimersKeepTheirPaceAndReplaceTheirKey) {
    const ref<Node> node = addNode();
    int fast = 0;
    int few = 0;
    float passed = 0;
    node->timers().every("fast", 0.02, [&] { ++fast; });
    // Runs 3 times after a first wait of 0.5 seconds. Each call is told the time since the last
    // one, so the sum is 0.5 + 0.1 + 0.1 = 0.7.
    node->timers().every("few", 0.1, [&](float seconds) { passed += seconds, ++few; }, 3, 0.5);
    node->timers().once("replaced", 0.1, [] { ADD_FAILURE(); });
    // The same key replaces the earlier timer, whose callback must never run.
    node->timers().once("replaced", 0.1, [] {});
    steps(60);
    // An interval of 0.02 seconds is 1.2 frames, so 50 calls in a second need the remainder to be
    // carried along.
    EXPECT_EQ(fast, 50);
    EXPECT_EQ(few, 3);
    EXPECT_NEAR(passed, 0.7, 0.02);
}

TEST_F(NodeTest, ATimersCallMayEndItsOwner) {
    struct Manager {
        Timers timers;
    };
    auto manager = std::make_unique<Manager>();
    int calls = 0;
    manager->timers.every("first", 0.001, [&] {
        ++calls;
        manager->timers.cancelAll();
        // Destroys the timers, and with them this callback, while they are being updated. The
        // second timer is due in the same frame and must not run any more.
        manager = nullptr;
    });
    manager->timers.every("second", 0.001, [] { ADD_FAILURE(); });
    steps(2);
    EXPECT_EQ(calls, 1);
}

TEST_F(NodeTest, LifeFollowsTheScenes) {
    struct Diary : Made<Diary, Node> {
        std::string* text = nullptr;
        bool init(std::string& out) {
            text = &out;
            return true;
        }
        void onEnter() override { Node::onEnter(), *text += "enter "; }
        void onEnterTransitionDidFinish() override {
            Node::onEnterTransitionDidFinish(), *text += "settled ";
        }
        void onExitTransitionDidStart() override { Node::onExitTransitionDidStart(), *text += "leaving "; }
        void onExit() override { Node::onExit(), *text += "exit "; }
    };
    root()->addChild(Diary::create(old));
    // The scene is already running and settled, so a node added to it gets both callbacks at once.
    EXPECT_EQ(old, "enter settled ");

    const ref<Scene> scene = Scene::create();
    scene->addChild(Diary::create(next));
    director().replaceScene(FadeTransition::create(0.2f, scene));
    // During the fade both scenes are entered: the old one has been told that it is leaving, the
    // new one is not settled yet, and input is switched off.
    steps(1);
    EXPECT_TRUE(director().isInTransition());
    EXPECT_FALSE(InputRouter::get().isEnabled());
    EXPECT_EQ(old, "enter settled leaving ");
    EXPECT_EQ(next, "enter ");
    // The fade lasts 12 frames, and the old scene exits when it is over.
    steps(12);
    EXPECT_FALSE(director().isInTransition());
    EXPECT_EQ(old, "enter settled leaving exit ");
    EXPECT_EQ(next, "enter settled ");

    next.clear();
    director().pushScene(Scene::create());
    steps(1);
    director().popScene();
    steps(1);
    // A pushed scene makes the one below leave and exit, and popping lets the same node enter and
    // settle again.
    EXPECT_EQ(next, "leaving exit enter settled ");
    EXPECT_EQ(director().runningScene(), scene.get());
}

TEST_F(NodeTest, PostedWorkRunsLaterAndInOrderAlsoWhilePaused) {
    std::string order;
    director().pause();
    director().post([&] {
        order += "a";
        // Work posted from posted work waits for the next frame, so "b" comes before "c" and a
        // task that keeps posting itself cannot block a frame.
        director().post([&] { order += "c"; });
        order += "b";
    });
    EXPECT_EQ(order, "");
    steps(1);
    EXPECT_EQ(order, "ab");
    steps(1);
    EXPECT_EQ(order, "abc");
}

constinit Event<> bell{"TestBell"};

TEST_F(NodeTest, WhatIsRemovedHearsNoEventUntilItIsAddedAgain) {
    int heard = 0;
    const ref<Node> panel = addNode();
    const ref<Node> row = Node::create();
    const Subscription subscription = row->on(bell, [&] { ++heard; });
    // Sends one event and returns how often it was heard, setting the count back so that each
    // check stands alone.
    const auto rings = [&] {
        bell.send();
        return std::exchange(heard, 0);
    };
    EXPECT_EQ(rings(), 1) << "before it has a parent";
    panel->addChild(row);
    // Removes the panel and not the row itself, so silence must reach down the whole branch.
    root()->removeAllChildren();
    EXPECT_EQ(rings(), 0);
    root()->addChild(panel);
    EXPECT_EQ(rings(), 1);
    director().pushScene(Scene::create());
    steps(1);
    EXPECT_EQ(rings(), 1) << "under a pushed scene";
    director().popScene();
    // Replacing the scene ends it for good, unlike the push above, under which the row went on
    // listening.
    director().replaceScene(Scene::create());
    steps(1);
    EXPECT_EQ(rings(), 0) << "its scene has left";
    // Being back in a running scene would let the row hear again, so the zero below is due to the
    // stopped subscription.
    director().runningScene()->addChild(row);
    subscription.stop();
    EXPECT_EQ(rings(), 0);
}

}  // namespace
}  // namespace dov
