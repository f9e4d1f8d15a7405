#include "game/ui/paging/PageScrollView.h"

#include <algorithm>
#include <cmath>

#include "game/ui/Kit.h"
#include "game/ui/paging/PagerDots.h"

namespace dov {
namespace {

constexpr int64_t flickMicroseconds = 250'000;
constexpr float flickDistance = 100;

}  // namespace

bool PageScrollView::init(Size view, ref<Node> content) {
    if (!ScrollView::init(view, std::move(content))) return false;
    setDirection(Direction::horizontal);
    pageSize = view;
    return true;
}

void PageScrollView::setDefaultOffsetX(float x) {
    defaultOffsetX = x;
    showPage(pageIndex, false);
}

int PageScrollView::getCurrentPage() const {
    return static_cast<int>(std::lround(std::max(0.0f, defaultOffsetX - offset().x) / pageSize.width));
}

int PageScrollView::getMaxPage() const {
    const float width = container() ? container()->bounds().width : 0;
    return std::max(0, static_cast<int>(width / pageSize.width) - 1);
}

void PageScrollView::moveToPage(int page, bool animated) {
    if (page >= 1 && page - 1 <= getMaxPage()) showPage(page - 1, animated);
}

void PageScrollView::showPage(int page, bool animated) {
    pageIndex = std::clamp(page, 0, getMaxPage());
    setOffset({defaultOffsetX - pageSize.width * static_cast<float>(pageIndex), offset().y}, animated);
}

bool PageScrollView::touchBegan(const Touch& touch) {
    if (!ScrollView::touchBegan(touch)) return false;
    touchBeganTime = touch.microseconds;
    return true;
}

void PageScrollView::touchEnded(const Touch& touch) {
    ScrollView::touchEnded(touch);
    const float way = touch.start.x - touch.position.x;
    if (touch.microseconds - touchBeganTime >= flickMicroseconds || std::abs(way) <= flickDistance) return;
    showPage(pageIndex + (way > 0 ? 1 : -1), true);
}

void PageScrollView::relocateContainer(bool animated) { showPage(getCurrentPage(), animated); }

void PageScrollView::offsetChanged() {
    ScrollView::offsetChanged();
    refresh();
}

void PageScrollView::refresh() {
    if (previousArrow) previousArrow->setVisible(canMovePrevPage());
    if (nextArrow) nextArrow->setVisible(canMoveNextPage());
    if (dots) dots->updatePage(getCurrentPage());
}

void PageScrollView::addArrows(Node* panel, Vec2 previous, Vec2 next, const std::string& pictures) {
    const auto add = [&](const char* side, Vec2 at, std::function<void()> turn) {
        MenuItemFile* const arrow = kit::pictureButton(panel, pictures + side, at, std::move(turn));
        if (arrow) arrow->setAllowContinuousTap(true);
        return arrow;
    };
    previousArrow = add("prev.png", previous, [this] { movePrevPage(true); });
    nextArrow = add("next.png", next, [this] { moveNextPage(true); });
    refresh();
}

void PageScrollView::addDots(Node* panel, Vec2 at) {
    if (dots) dots->removeFromParent();
    const ref<PagerDots> row = PagerDots::create(getMaxPage() + 1);
    row->setPosition(at);
    panel->addChild(row);
    dots = row;
    refresh();
}

}  // namespace dov
