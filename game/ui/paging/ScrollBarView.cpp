/*
 * Draws a bar whose length and place mirror the visible part of a list. `init` puts the bar beside
 * the list, and from then on `update` compares the list's content length and offset with those
 * last shown and calls `refresh` only when one has changed. `refresh` also restarts the animation
 * that takes the bar away, so the bar stays while the list moves and goes once it rests.
 */
#include "game/ui/paging/ScrollBarView.h"

#include <algorithm>

#include "game/ui/Kit.h"

namespace dov {
namespace {

constexpr kit::Skin verticalSkin{"libs/scrollbar_vertical.png", {0, 0, 6, 20}, {1, 4, 4, 12}};
constexpr kit::Skin horizontalSkin{"libs/scrollbar_horizontal.png", {0, 0, 20, 6}, {4, 1, 12, 4}};
constexpr float thickness = 6;
constexpr float shortest = 20;
constexpr int aboveTheList = 1000;

constexpr float comingSeconds = 0.05f;
constexpr float restSeconds = 0.5f;
constexpr float leavingSeconds = 0.1f;

}  // namespace

bool ScrollBarView::init(ScrollView* list, BarType type) {
    // The list must already have a parent, because the bar becomes its sibling and so doesn't
    // scroll with the content.
    if (!list || !list->parent()) return false;
    scrollView = list;
    isVertical = type == BarType::verticalInside || type == BarType::verticalOutside;
    bar = kit::nineSlice(this, isVertical ? verticalSkin : horizontalSkin, {thickness, thickness}, {});
    if (!bar) return false;
    bar->setAnchor(isVertical ? Vec2{0.5f, 0} : Vec2{0, 0.5f});

    const float right = list->size().width;
    const auto middle = [&]() -> Vec2 {
        switch (type) {
            case BarType::verticalInside:
                return {right - thickness / 2, 0};
            case BarType::verticalOutside:
                return {right + thickness / 2, 0};
            case BarType::horizontalInside:
                return {0, thickness / 2 + 1};
            default:
                return {0, -thickness / 2 - 1};
        }
    };
    setPosition(list->position() + middle());
    list->parent()->addChild(this, aboveTheList);
    scheduleUpdate();
    // `contentLength` starts at -1, which no real length equals, so this first call does refresh.
    update(0);
    return true;
}

void ScrollBarView::update(float) {
    if (!scrollView) return;
    const float content = scrollView->container() ? along(scrollView->container()->size()) : 0;
    const float offset = along(scrollView->offset());
    if (content != contentLength || offset != contentOffset) refresh(content, offset);
}

void ScrollBarView::refresh(float content, float offset) {
    contentLength = content;
    contentOffset = offset;
    const float view = along(scrollView->size());
    bar->setVisible(view < content);
    if (!bar->isVisible()) return;

    // A view of 200 on a content of 800 gives a length of 50; an offset of -300 is half of the 600
    // to scroll, so the bar starts at 75. Past either end the clamp keeps it in the view.
    const float length = std::max(shortest, view * view / content);
    const float start = (view - length) * std::clamp(-offset / (content - view), 0.0f, 1.0f);
    bar->setSize(isVertical ? Size{thickness, length} : Size{length, thickness});
    bar->setPosition(isVertical ? Vec2{0, start} : Vec2{start, 0});
    bar->stopAllActions();
    bar->run(sequence(scaleTo(comingSeconds, 1), delay(restSeconds - comingSeconds),
                      isVertical ? scaleTo(leavingSeconds, 0, 1) : scaleTo(leavingSeconds, 1, 0)));
}

}  // namespace dov
