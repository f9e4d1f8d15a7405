/*
 * Keeps cells only for rows that overlap the view. reload() asks the source for all sizes and
 * builds `tops`; after each change of offset, fillView() retires the cells that left and requests
 * those that came in. Retired cells wait in `spare` until the source takes them through reuse().
 * While `tops` is empty, the source has not been queried yet.
 */
#include "engine/widget/TableView.h"

#include <algorithm>

#include "engine/widget/Menu.h"

namespace dov {

bool TableView::init(TableSource& rows, Size view) {
    if (!ScrollViewEx::init(view, Node::create())) return false;
    source = &rows;
    setDirection(Direction::vertical);
    return true;
}

void TableView::onEnter() {
    ScrollViewEx::onEnter();
    if (tops.empty()) reload();
}

ref<TableCell> TableView::reuse() {
    if (spare.empty()) return nullptr;
    ref<TableCell> cell = std::move(spare.back());
    spare.pop_back();
    return cell;
}

void TableView::reload() {
    // Kept as a distance from the top, because the lowest offset depends on the list's height. If
    // a list grows from 1000 to 1200 in a view of 300, offset -600 is 100 from the top and becomes
    // -800.
    const float fromTop = offset().y - minOffset().y;
    // The cells must go before `tops` changes, because fillView() looks up their rows in it and
    // the new list may be shorter.
    retire(std::exchange(shown, {}));
    const int count = source->cellCount(*this);
    // Has one element more than there are rows, so it isn't empty even for an empty list. Heights
    // 40 and 60 give 0, 40, 100.
    tops.assign(1, 0);
    for (int i = 0; i < count; ++i) tops.push_back(tops.back() + source->cellSize(*this, i).height);
    container()->setSize({size().width, tops.back()});
    place(restingPlace({0, minOffset().y + fromTop}));
    fillView();
}

TableCell* TableView::cellInView(int index) const {
    for (const ref<TableCell>& cell : shown)
        if (cell->row == index) return cell;
    return nullptr;
}

void TableView::setOffset(Vec2 to, bool animated) {
    if (tops.empty()) reload();
    ScrollViewEx::setOffset(restingPlace(to), animated);
}

void TableView::offsetChanged() { fillView(); }

void TableView::retire(std::vector<ref<TableCell>> cells) {
    for (const ref<TableCell>& cell : cells) {
        cell->detach();
        spare.push_back(cell);
    }
}

void TableView::fillView() {
    if (tops.empty()) return;
    const float lower = tops.back() + offset().y;  // the view's lower edge, counted from the list's top
    const float upper = lower - size().height;
    const auto isInView = [&](int row) { return tops[row] < lower && tops[row + 1] > upper; };

    std::vector<ref<TableCell>> leaving;
    // Cells leave before new ones are requested, so that the source can reuse them at once.
    std::erase_if(shown, [&](const ref<TableCell>& cell) {
        if (isInView(cell->row)) return false;
        leaving.push_back(cell);
        return true;
    });
    retire(std::move(leaving));

    const int rows = static_cast<int>(tops.size()) - 1;
    // Finds the last row that starts at or above the upper edge: with tops 0, 40, 100 and an edge
    // at 50, row 1. Pulled past the top, the edge is negative and the result -1, hence the max.
    int row = static_cast<int>(std::upper_bound(tops.begin(), tops.end(), upper) - tops.begin()) - 1;
    for (row = std::max(row, 0); row < rows && tops[row] < lower; ++row) {
        if (!isInView(row) || cellInView(row)) continue;
        const ref<TableCell> cell = source->cellAt(*this, row);
        if (!cell) continue;
        cell->row = row;
        cell->setSize({source->cellSize(*this, row).width, tops[row + 1] - tops[row]});
        // Positions count from the container's bottom: with tops 0, 40, 100, row 0 is placed at
        // 60.
        cell->setPosition(0, tops.back() - tops[row + 1]);
        container()->addChild(cell);
        shown.push_back(cell);
    }
    // Limits the memory used if the source creates a new cell each time.
    if (spare.size() > shown.size()) spare.resize(shown.size());
}

bool TableView::touchBegan(const Touch& touch) {
    if (!ScrollViewEx::touchBegan(touch)) return false;
    isOnButton = false;
    // Relies on a button under the finger being selected by now.
    container()->forEachBelow([&](Node& node) {
        if (const auto* item = dynamic_cast<MenuItem*>(&node)) isOnButton |= item->isSelected();
    });
    return true;
}

void TableView::touchEnded(const Touch& touch) {
    // Must be read before the base class lets go, which clears the dragging state.
    const bool isTap = !isDragging() && !isOnButton;
    ScrollViewEx::touchEnded(touch);
    if (!isTap) return;
    const Vec2 at = touch.in(*container());
    const auto hit = std::find_if(shown.begin(), shown.end(),
                                  [&](const ref<TableCell>& cell) { return cell->bounds().contains(at); });
    if (hit == shown.end()) return;
    const ref<TableCell> cell = *hit;  // kept alive, because the source may reload the table
    source->cellTouched(*this, *cell);
}

}  // namespace dov
