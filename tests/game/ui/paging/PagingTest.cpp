/*
 * Drives a scroll view that snaps to pages, with its arrows, dots and scroll bar, mostly through
 * simulated touches, and compares the result with numbers worked out by hand. The fixture puts a
 * row of pages, 300 wide and 200 high, at (200, 400), so a touch at (350, 500) lands in the middle
 * of the page in view. Movements have to come to rest before page and offset are read. Pages count
 * from 0 in getCurrentPage, but from 1 in moveToPage.
 */
#include "game/ui/Kit.h"
#include "game/ui/ModalLayer.h"
#include "game/ui/TouchableSprite.h"
#include "game/ui/paging/PageScrollView.h"
#include "game/ui/paging/PagerDots.h"
#include "game/ui/paging/ScrollBarView.h"
#include "tests/engine/widget/Finger.h"

namespace dov {
namespace {

class PagingTest : public FingerFixture {
  protected:
    static constexpr Size page{300, 200};
    static ref<Node> content(Size size) {
        ref<Node> made = Node::create();
        made->setSize(size);
        return made;
    }
    ref<PageScrollView> addPages(int count) {
        // The content is as high as the view, which leaves nothing to scroll vertically: three
        // pages make 900 by 200.
        const ref<PageScrollView> pages =
            PageScrollView::create(page, content({page.width * static_cast<float>(count), page.height}));
        pages->setPosition(200, 400);
        return show(pages);
    }
    // Distance over frames is the speed, which separates a flick from a slow drag: -120 in 10
    // frames is 12 a frame, -90 in 40 only 2.25.
    void swipe(float distance, int frames) {
        press({350, 500});
        move({distance, 0}, frames);
        lift();
        rest();
    }
};

TEST_F(PagingTest, AQuickFlickTurnsOnePage) {
    const ref<PageScrollView> pages = addPages(3);
    struct Swipe {
        float distance;
        int frames;
        int page;
    };
    // Each swipe starts at the page where the last one ended. A flick turns one page at most, even
    // -290 in 5 frames, and none beyond either end. After a slow drag the distance decides: from
    // page 1 at -300, -90 leads to -390 and back to -300, while -200 leads to -500 and on to -600.
    for (const Swipe& each : {Swipe{-120, 10, 1}, Swipe{-290, 5, 2}, Swipe{-120, 10, 2}, Swipe{120, 10, 1},
                              // three that are too slow for a flick: the nearest page
                              Swipe{-90, 40, 1}, Swipe{-200, 40, 2}, Swipe{600, 40, 0}, Swipe{200, 5, 0}}) {
        SCOPED_TRACE(each.distance);
        swipe(each.distance, each.frames);
        EXPECT_EQ(pages->getCurrentPage(), each.page);
        EXPECT_FLOAT_EQ(pages->offset().x, -page.width * static_cast<float>(each.page));
    }
}

TEST_F(PagingTest, MovesToPagesThatAreThere) {
    const ref<PageScrollView> pages = addPages(3);
    pages->setDefaultOffsetX(20);
    // Numbers outside 1 to 3 change nothing, so 0 and 4 both stay on index 1. The default offset
    // shifts the pages by 20: index 1 rests at 20 - 300 = -280 and index 2 at -580.
    for (const auto& [wanted, shown] : {std::pair(2, 1), std::pair(0, 1), std::pair(4, 1), std::pair(3, 2)}) {
        pages->moveToPage(wanted, false);
        EXPECT_EQ(pages->getCurrentPage(), shown) << wanted;
        EXPECT_FLOAT_EQ(pages->offset().x, 20 - page.width * static_cast<float>(shown));
    }
    pages->moveNextPage(false);
    EXPECT_EQ(pages->getCurrentPage(), 2);
}

TEST_F(PagingTest, ArrowsAndDotsFollowThePages) {
    const ref<PageScrollView> pages = addPages(3);
    const ref<Node> panel = show(Node::create());
    pages->addArrows(panel, {100, 300}, {600, 300});
    pages->addDots(panel, {350, 300});
    EXPECT_FALSE(sees("pagecontrol_btn_prev.png"));
    tap("pagecontrol_btn_next.png");
    tap("pagecontrol_btn_next.png");
    rest();
    EXPECT_EQ(pages->getCurrentPage(), 2);
    EXPECT_FALSE(sees("pagecontrol_btn_next.png"));
    // addDots was the last to add to the panel, so the dots are its last child.
    const Node& dots = *panel->children().back();
    EXPECT_EQ(dots.size().width, 64);
    EXPECT_TRUE(dots.children().at(2)->shownPicture().ends_with("pagecontrol_on.png"));
    EXPECT_TRUE(dots.children().at(0)->shownPicture().ends_with("pagecontrol_off.png"));
    EXPECT_TRUE(PagerDots::create(1)->children().empty());
}

TEST_F(PagingTest, TheBarTellsWhatIsInViewAndLeaves) {
    using Type = ScrollBarView::BarType;
    struct Case {
        Type type;
        Size content;
        Rect atTop;  // the bar, relative to the list's corner, with the list at its top or left end
    };
    // The bar's length is the view's length times the share in view: 200 * 200 / 800 = 50, or 300
    // * 300 / 600 = 150. For 8000 that would be 5, so the minimum of 20 applies. y grows upwards,
    // so at the top the bar starts at 200 - 50 = 150. An empty rectangle means no bar, as for
    // content that fits or has no width.
    const Case cases[] = {{Type::verticalInside, {300, 800}, {294, 150, 6, 50}},
                          {Type::verticalOutside, {300, 8000}, {300, 180, 6, 20}},
                          {Type::horizontalInside, {600, 200}, {0, 1, 150, 6}},
                          {Type::horizontalOutside, {600, 200}, {0, -7, 150, 6}},
                          {Type::verticalInside, {300, 200}, {}},
                          {Type::horizontalInside, {0, 200}, {}}};
    for (const Case& each : cases) {
        const ref<ScrollViewEx> list = ScrollViewEx::create(page, content(each.content));
        list->setPosition(200, 400);
        show(list);
        list->showTop();
        const ref<ScrollBarView> view = ScrollBarView::create(list, each.type);
        const Node& bar = *view->children().at(0);
        EXPECT_EQ(bar.isVisible(), each.atTop != Rect());
        if (!bar.isVisible()) continue;
        wait(0.1);
        const Rect shown = bar.bounds();
        // The bounds are relative to the bar's view, so the difference between the two positions
        // makes them relative to the list.
        const Vec2 corner = Vec2{shown.x, shown.y} + view->position() - list->position();
        EXPECT_EQ(Rect(corner, shown.size()), each.atTop);
        wait(0.6);
        // The bar leaves by scaling to 0. The product is 0 if either axis is, so one check fits
        // both directions.
        EXPECT_EQ(bar.scaleX() * bar.scaleY(), 0);
        // Moves on both axes, so that a bar of either direction has a reason to come back.
        list->setOffset(list->offset() + Vec2{-1, 1});
        wait(0.1);
        EXPECT_EQ(bar.scaleX() * bar.scaleY(), 1);
    }
}

/// Counts its taps, and can swallow its touches.
struct Cell : Made<Cell, TouchableSprite> {
    bool init(bool swallows) {
        if (swallows) swallowTouches(*this);
        return TouchableSprite::init(Size{300, 200});
    }
    void onTouchEnded(const Touch& touch) override {
        TouchableSprite::onTouchEnded(touch);
        // isTapped is read after the base class has handled the end of the touch; it adds 1 for a
        // tap and 0 otherwise.
        taps += isTapped;
    }
    int taps = 0;
};

TEST_F(PagingTest, ASwipeTurnsThePageAndTapsNothingOnIt) {
    for (const bool swallows : {false, true}) {
        const ref<PageScrollView> pages = addPages(3);
        const ref<Cell> cell = Cell::create(swallows);
        cell->setPosition(page.center());
        pages->container()->addChild(cell);
        tap(Vec2{350, 500});
        EXPECT_EQ(cell->taps, 1);
        swipe(-120, 10);
        EXPECT_EQ(pages->getCurrentPage(), 1);
        EXPECT_EQ(cell->taps, 1);
        // The next round puts its pages in the same place, so these have to go first.
        pages->removeFromParent();
    }
}

TEST_F(PagingTest, ArrowsOverThePagesTakeTapsAndGoWithThem) {
    const ref<Node> panel = show(Node::create());
    // Belongs to the panel and not to the pages, so it is the one child that must remain at the
    // end.
    kit::okButton(panel, {400, 100}, [] {});
    ref<PageScrollView> pages = addPages(3);
    panel->addChild(pages);
    // Both arrows lie within the pages' area, x 200 to 500 and y 400 to 600, so they compete with
    // the pages for the touch.
    pages->addArrows(panel, {240, 500}, {460, 500});
    pages->addDots(panel, {350, 300});
    tap("pagecontrol_btn_next.png");
    rest();
    EXPECT_EQ(pages->getCurrentPage(), 1);

    pages->removeFromParent();
    EXPECT_FALSE(sees("pagecontrol_btn_next.png") || sees("pagecontrol_on.png"));
    // Gives up the test's own reference before the tap, so that a leftover arrow would have no
    // pages to turn.
    pages = nullptr;
    frame();
    tap(Vec2{460, 500});
    EXPECT_EQ(panel->children().size(), 1U);
}

TEST_F(PagingTest, ArrowsDotsAndTheHandlerFollowTheContentsSize) {
    const ref<PageScrollView> pages = addPages(1);
    const ref<Node> panel = show(Node::create());
    pages->addArrows(panel, {100, 300}, {600, 300});
    pages->addDots(panel, {350, 300});
    std::vector<int> told;
    pages->onPageChanged([&](int shown) { told.push_back(shown); });
    // Only the content's size changes here. Arrows and dots catch up by the next frame, and the
    // handler is not called, since the page stays at index 0.
    pages->container()->setSize({page.width * 3, page.height});
    frame();
    EXPECT_TRUE(sees("pagecontrol_btn_next.png"));
    EXPECT_EQ(panel->children().back()->children().size(), 3U);

    pages->moveToPage(3, true);
    rest();
    // Index 2 is gone with two pages left, so the view falls back to index 1.
    pages->setPageCount(2);
    EXPECT_EQ(pages->offset().x, -page.width);
    EXPECT_FALSE(sees("pagecontrol_btn_next.png"));
    // The animated move from index 0 to 2 also reports index 1 on its way; the last 1 comes from
    // the smaller page count.
    EXPECT_EQ(told, (std::vector{1, 2, 1}));
}

}  // namespace
}  // namespace dov
