/*
 * Moves a finger over lists and pagers and checks their offsets while it drags, as they glide and
 * after they come to rest. The offset is the place of the content's lower left corner in the view,
 * so a list that is taller than the view has a negative y at its top and 0 at its bottom. `press`,
 * `move` and `lift` let a test look at the list in the middle of a gesture, and `rest` waits until
 * it has settled.
 */
#include "engine/widget/ScrollViewEx.h"

#include "tests/engine/widget/Finger.h"

namespace dov {
namespace {

constexpr Size view{200, 300};

class ScrollViewTest : public FingerFixture {
  protected:
    /// Adds a list at (100, 100) that shows the lower left corner of its content.
    ref<ScrollViewEx> addView(Size content, ScrollView::Direction direction) {
        const ref<Node> inside = Node::create();
        inside->setSize(content);
        const ref<ScrollViewEx> list = ScrollViewEx::create(view, inside);
        list->setDirection(direction);
        list->setPosition(100, 100);
        return show(list);
    }
    // With 1000 units of content in a view of 300, the offset runs from -700 at the top to 0 at
    // the bottom.
    ref<ScrollViewEx> addList() { return addView({200, 1000}, ScrollView::Direction::vertical); }
};

TEST_F(ScrollViewTest, KeepsTouchesInsideItsRectangleAlsoWhileItsPopupGrows) {
    const ref<ScrollViewEx> list = addList();
    int touches = 0;
    list->container()->touch().began = [&](const Touch&) { return ++touches, false; };

    const ref<Layer> popup = Layer::create();  // grows around the middle of the window, (426, 568)
    show(popup);
    popup->addChild(list);
    // At half scale the list's x range of 100 to 300 becomes 263 to 363, and its y range of 100 to
    // 400 becomes 334 to 484, so y = 480 is inside and 490 is not. At scale 0 it has no area to
    // touch.
    const struct {
        float scale;
        Vec2 at;
        bool isInside;
    } cases[] = {
        {1, {110, 390}, true},    {1, {110, 410}, false},    {1, {90, 390}, false},
        {0.5f, {270, 480}, true}, {0.5f, {270, 490}, false}, {0.5f, {110, 390}, false},
        {0, {426, 500}, false},
    };
    for (const auto& c : cases) {
        popup->setScale(c.scale);
        touches = 0;
        tap(c.at);
        EXPECT_EQ(touches, c.isInside) << "at scale " << c.scale << ": " << c.at.x << ", " << c.at.y;
    }
}

TEST_F(ScrollViewTest, FollowsTheFingerGlidesAndSpringsBack) {
    const ref<ScrollViewEx> list = addList();
    list->showTop();
    EXPECT_EQ(list->offset(), Vec2(0, -700));

    press({200, 150});
    // Moving up by 100 brings -700 to -600; the 40 sideways are ignored.
    move({40, 100}, 10);
    EXPECT_TRUE(list->isDragging());
    EXPECT_FLOAT_EQ(list->offset().y, -600);
    EXPECT_EQ(list->offset().x, 0);  // a list never scrolls sideways
    lift();
    frame(5);
    EXPECT_GT(list->offset().y, -600);
    rest();
    const float glided = list->offset().y;
    // The glide carries the list well past the point where the finger left it but ends before the
    // bottom.
    EXPECT_GT(glided, -550);
    EXPECT_LT(glided, 0);

    press({200, 350});
    move({0, -50}, 5);
    move({}, 30);  // a finger that stops before it lifts starts no glide
    lift();
    rest();
    EXPECT_FLOAT_EQ(list->offset().y, glided - 50);

    list->showTop();
    press({200, 350});
    // Pulls the content 150 below its top position. It follows the finger all the way to -850 and
    // springs back only after the lift.
    move({0, -150}, 20);
    EXPECT_FLOAT_EQ(list->offset().y, -850);
    lift();
    rest();
    EXPECT_EQ(list->offset().y, -700);

    // Without bouncing, the same gesture can't leave the edge at all.
    list->setBounces(false);
    press({200, 350});
    move({0, -150}, 20);
    EXPECT_EQ(list->offset().y, -700);
}

TEST_F(ScrollViewTest, ContentThatFitsStaysAtTheTopLeft) {
    const ref<ScrollViewEx> list = addView({150, 100}, ScrollView::Direction::both);
    press({110, 150});
    move({-60, 60}, 10);
    lift();
    rest();
    // The content is 200 lower than the view, and an offset of 200 puts it at the top. Dragging
    // must not move it for good in either direction.
    EXPECT_EQ(list->offset(), Vec2(0, 200));
}

TEST_F(ScrollViewTest, SlidesToAnyOffset) {
    const ref<ScrollViewEx> pages = addView({600, 300}, ScrollView::Direction::horizontal);
    // The normal range is -400 to 0. An offset set by code is kept as it is, even after a rest,
    // and doesn't spring back like a dragged one.
    pages->setOffset({20, 0});  // an offset past the edge, as pagers use it
    rest();
    EXPECT_EQ(pages->offset(), Vec2(20, 0));

    pages->setOffset({-180, 0}, true);
    frame(3);
    EXPECT_GT(pages->offset().x, -180);
    rest();
    EXPECT_EQ(pages->offset(), Vec2(-180, 0));
}

/// Snaps to its own positions, as the game's pagers do.
class Pager : public Made<Pager, ScrollViewEx> {
  public:
    std::string log;

  protected:
    void touchEnded(const Touch& touch) override {
        ScrollViewEx::touchEnded(touch);
        log += "ended ";
    }
    // Replaces the place where the list settles: always one view's width to the left, whatever the
    // glide reached.
    void relocateContainer(bool animated) override {
        log += "relocated ";
        setOffset({-200, 0}, animated);
    }
};

TEST_F(ScrollViewTest, RelocatesOnceWhenTheGlideIsOver) {
    const ref<Node> inside = Node::create();
    inside->setSize({600, 300});
    const ref<Pager> pager = Pager::create(view, inside);
    show(pager);
    press({150, 150});
    move({-100, 0}, 8);
    lift();
    frame(1);
    // One frame after the lift the pager is still gliding, so it must not have been relocated yet.
    EXPECT_EQ(pager->log, "ended ");
    rest();
    EXPECT_EQ(pager->log, "ended relocated ");
    EXPECT_EQ(pager->offset(), Vec2(-200, 0));
}

TEST_F(ScrollViewTest, ForgetsTheFingerWhenItLeavesTheScene) {
    const ref<ScrollViewEx> list = addList();
    press({200, 200});
    move({0, 20}, 2);
    // The list leaves in the middle of a drag, so the lift that follows can't reach it there. It
    // must not come back still believing that a finger holds it.
    list->removeFromParent();
    lift();
    show(list);
    EXPECT_FALSE(list->isDragging());
    list->setOffset({0, -100}, true);  // it scrolls again, although leaving the scene stopped its actions
    rest();
    press({200, 200});
    move({0, 20}, 2);
    // A new drag starts from where the slide ended: -100 + 20 = -80.
    EXPECT_EQ(list->offset().y, -80);
}

}  // namespace
}  // namespace dov
