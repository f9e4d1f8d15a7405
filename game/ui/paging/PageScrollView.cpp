/*
 * Holds a horizontal scroll view at whole pages and keeps arrows, dots and the page handler in
 * step with it. `showPage` sets the offset, and offset changes come back through `offsetChanged`
 * to `refresh`, which acts only when the nearest page differs from the last one reported.
 * `pageIndex` is the page aimed at, while `getCurrentPage` is computed from the offset, so the two
 * can differ during a scroll. Arrows and dots are children of a separate panel, so the pager has
 * to hide and remove them itself.
 */
#include "game/ui/paging/PageScrollView.h"

#include <algorithm>
#include <cmath>

#include "game/ui/Kit.h"
#include "game/ui/paging/PagerDots.h"

namespace dov {
namespace {

constexpr int64_t flickMicroseconds = 250'000;
constexpr float flickDistance = 100;
constexpr int aboveThePages = 1000;

}  // namespace

bool PageScrollView::init(Size view, ref<Node> content) {
    if (!ScrollViewEx::init(view, std::move(content))) return false;
    setDirection(Direction::horizontal);
    pageSize = view;
    knownCount = getPageCount();
    return true;
}

PageScrollView::~PageScrollView() {
    if (arrows) arrows->removeFromParent();
    if (dots) dots->removeFromParent();
}

void PageScrollView::setPageCount(int count) {
    if (!container()) setContainer(Node::create());
    container()->setSize({pageSize.width * static_cast<float>(std::max(1, count)), pageSize.height});
    contentResized();
}

void PageScrollView::setDefaultOffsetX(float x) {
    defaultOffsetX = x;
    showPage(pageIndex, false);
}

int PageScrollView::getCurrentPage() const {
    // The offset falls as the pages move left: with pages 470 wide and an offset of -700, 700 /
    // 470 rounds to page 1. The clamp covers scrolling past either end.
    const auto nearest = static_cast<int>(std::lround((defaultOffsetX - offset().x) / pageSize.width));
    return std::clamp(nearest, 0, getMaxPage());
}

int PageScrollView::getMaxPage() const {
    constexpr float roundingError = 0.01f;
    const float width = container() ? container()->bounds().width : 0;
    // The small addition makes a width of 1409.995 count as three pages of 470, not two. An
    // incomplete page at the end isn't counted.
    return std::max(0, static_cast<int>((width + roundingError) / pageSize.width) - 1);
}

void PageScrollView::moveToPage(int page, bool animated) {
    if (page >= 1 && page - 1 <= getMaxPage()) showPage(page - 1, animated);
}

void PageScrollView::showPage(int page, bool animated) {
    // Set at once even when the scroll is animated, so two quick taps on an arrow turn two pages.
    pageIndex = std::clamp(page, 0, getMaxPage());
    setOffset({defaultOffsetX - pageSize.width * static_cast<float>(pageIndex), offset().y}, animated);
}

bool PageScrollView::touchBegan(const Touch& touch) {
    if (!ScrollViewEx::touchBegan(touch)) return false;
    touchBeganTime = touch.microseconds;
    return true;
}

void PageScrollView::touchEnded(const Touch& touch) {
    ScrollViewEx::touchEnded(touch);
    const float way = touch.start.x - touch.position.x;
    // A flick takes less than 0.25 seconds and covers more than 100 points; other touches turn no
    // page here.
    if (touch.microseconds - touchBeganTime >= flickMicroseconds || std::abs(way) <= flickDistance) return;
    showPage(pageIndex + (way > 0 ? 1 : -1), true);
}

void PageScrollView::relocateContainer(bool animated) { showPage(getCurrentPage(), animated); }

void PageScrollView::offsetChanged() {
    ScrollViewEx::offsetChanged();
    refresh();
}

void PageScrollView::update(float seconds) {
    ScrollViewEx::update(seconds);
    // The content can change its size without `setPageCount`, so the count is compared in each
    // frame.
    if (getPageCount() != knownCount) contentResized();
}

void PageScrollView::contentResized() {
    knownCount = getPageCount();
    if (dots) dots->setCount(knownCount);
    // Also corrects a page that no longer exists: index 4 becomes 2 when three pages are left. A
    // drag is not interrupted.
    if (!isDragging()) showPage(pageIndex, false);
    // Needed besides `refresh`, which returns early on an unchanged page, although that page may
    // now have a neighbour or have lost one.
    refreshControls();
    refresh();
}

void PageScrollView::refresh() {
    const int page = getCurrentPage();
    if (page == knownPage) return;
    // Stored before the handler runs, so a handler that scrolls is not called again for the same
    // page.
    knownPage = page;
    refreshControls();
    // Calls a copy, so the handler may replace itself through `onPageChanged` while it runs.
    if (const auto handler = pageChanged) handler(page);
}

void PageScrollView::refreshControls() {
    if (previousArrow) previousArrow->setVisible(!hasLeft && canMovePrevPage());
    if (nextArrow) nextArrow->setVisible(!hasLeft && canMoveNextPage());
    if (!dots) return;
    dots->setVisible(!hasLeft);
    dots->updatePage(getCurrentPage());
}

void PageScrollView::onEnter() {
    ScrollViewEx::onEnter();
    hasLeft = false;
    refreshControls();
}

void PageScrollView::onExit() {
    ScrollViewEx::onExit();
    // The panel can stay on the stage without the pager, so its controls are hidden until
    // `onEnter`.
    hasLeft = true;
    refreshControls();
}

void PageScrollView::addArrows(Node* panel, Vec2 previous, Vec2 next, const std::string& pictures) {
    if (arrows) arrows->removeFromParent();
    // Not in the panel's menu, which may lie behind the pages.
    const ref<Node> holder = Node::create();
    panel->addChild(holder, aboveThePages);
    arrows = holder;
    const auto add = [&](const char* side, Vec2 at, std::function<void()> turn) {
        MenuItemFile* const arrow = kit::pictureButton(holder, pictures + side, at, std::move(turn));
        if (arrow) arrow->setAllowContinuousTap(true);
        return arrow;
    };
    // The buttons belong to the panel's tree, so `whileAlive` ties their callbacks to the pager's
    // life.
    previousArrow = add("prev.png", previous, whileAlive(this, [this] { movePrevPage(true); }));
    nextArrow = add("next.png", next, whileAlive(this, [this] { moveNextPage(true); }));
    refreshControls();
}

void PageScrollView::addDots(Node* panel, Vec2 at) {
    if (dots) dots->removeFromParent();
    const ref<PagerDots> row = PagerDots::create(getPageCount());
    row->setPosition(at);
    panel->addChild(row, aboveThePages);
    dots = row;
    refreshControls();
}

}  // namespace dov
