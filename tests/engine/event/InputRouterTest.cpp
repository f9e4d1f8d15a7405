/*
 * Feeds touches and keys straight into the InputRouter and compares the callbacks a node receives
 * as one string. The common rule is that a touch that began gets one end, either ended or
 * cancelled, even when the scene changes, the app leaves the foreground or a finger's lifting is
 * lost. The router is shared by all tests, so fingers are told apart by their ids alone.
 */
#include "engine/event/InputRouter.h"

#include "engine/app/FrameLoop.h"
#include "tests/engine/scene/SceneFixture.h"

namespace dov {
namespace {

class InputRouterTest : public SceneFixture {
  protected:
    /// Adds a node that takes every touch and records its callbacks.
    ref<Node> addHearer() {
        ref<Node> node = addNode();
        const auto hear = [this](const char* what) { return [this, what](const Touch&) { heard += what; }; };
        // Returning true claims the touch, so that the later callbacks come to this node. The id
        // is written here only; the other entries do not say which finger they mean.
        node->touch().began = [this](const Touch& touch) {
            heard += "began" + std::to_string(touch.id) + " ";
            if (tapped) tapped();
            return true;
        };
        node->touch().moved = hear("moved ");
        node->touch().ended = hear("ended ");
        node->touch().cancelled = hear("cancelled ");
        return node;
    }
    InputRouter& input = InputRouter::get();
    std::string heard;
    std::function<void()> tapped;
};

// Once a push is pending, finger 1 is cancelled instead of ended, and new touches and keys are
// ignored. Finger 2 is cancelled when the scene changes, so its later lifting has no effect.
TEST_F(InputRouterTest, NothingIsTappedWhileTheNextSceneIsOnItsWay) {
    const ref<Node> node = addHearer();
    node->onKey([this](Key) { heard += "key "; });
    input.touchBegan(1, {});
    tapped = [] { director().pushScene(Scene::create()); };  // takes effect at the end of the frame
    input.touchBegan(2, {});
    input.touchEnded(1, {});
    input.touchBegan(3, {});
    input.keyReleased(Key::back);
    EXPECT_EQ(heard, "began1 began2 cancelled ");
    steps(1);
    EXPECT_EQ(heard, "began1 began2 cancelled cancelled ") << "a pressed button must not stay pressed";
    input.touchEnded(2, {});
    director().popScene();
    steps(1);
    // Without this, the next touch would push a scene again and be cancelled instead of ended.
    tapped = {};
    input.touchBegan(3, {});
    input.touchEnded(3, {});
    EXPECT_EQ(heard, "began1 began2 cancelled cancelled began3 ended ");
}

TEST_F(InputRouterTest, AFingerWhoseLiftingWasLostTouchesAgain) {
    addHearer();
    input.touchBegan(1, {});
    // A second start with the same id means that the first one will never end, so it is cancelled
    // before the new one begins.
    input.touchBegan(1, {});
    input.touchEnded(1, {});
    input.touchEnded(1, {});
    EXPECT_EQ(heard, "began1 cancelled began1 ended ");
}

TEST_F(InputRouterTest, AButtonThatIsHeldWhenAnAdOpensDoesNothing) {
    addHearer();
    input.touchBegan(1, {});
    frameLoop::enterBackground();
    input.touchEnded(1, {});
    frameLoop::leaveBackground();
    EXPECT_EQ(heard, "began1 cancelled ");
}

// At scale 0 no point of the button can be worked out from a point on the screen. The node still
// gets the touch, but the position must fall outside its rectangle.
TEST_F(InputRouterTest, WhatIsFlatIsNotHit) {
    const ref<Node> button = addNode();
    button->setSize({100, 100});
    button->touch().began = [&](const Touch& touch) {
        return heard += Rect({}, button->size()).contains(touch.in(*button)) ? "hit " : "missed ", true;
    };
    for (const float scale : {1.f, 0.f}) {
        button->setScale(scale);
        input.touchBegan(1, {});
    }
    input.touchEnded(1, {});
    EXPECT_EQ(heard, "hit missed ");
}

}  // namespace
}  // namespace dov
