/*
 * Spreads numbered cells over pages that lie side by side in the scrolled container. `fill` resets
 * the grid and lets `fillPages` make the cells, and `offsetChanged` calls `fillPages` again, so
 * that a lazy grid gets the cells of further pages while it scrolls. Both paths share `isFilled`,
 * which keeps a page from being filled twice.
 */
#include "game/ui/paging/PagedGrid.h"

#include <algorithm>

#include "game/ui/Kit.h"

namespace dov {

std::vector<Vec2> GridLayout::rows(Vec2 first, Vec2 step, int columns, int rows) {
    std::vector<Vec2> places;
    for (int row = 0; row < rows; ++row)
        for (int column = 0; column < columns; ++column)
            places.push_back(first +
                             Vec2{step.x * static_cast<float>(column), step.y * static_cast<float>(row)});
    return places;
}

bool PagedGrid::init(GridLayout cells) {
    layout = std::move(cells);
    const Size view = layout.view.width > 0 ? layout.view : layout.page;
    if (layout.slots.empty() || !PageScrollView::init(view, Node::create())) return false;
    setPageSize(layout.page);
    // A view 600 wide with pages 500 wide gets an offset of 50.
    setDefaultOffsetX((view.width - layout.page.width) / 2);
    return true;
}

void PagedGrid::fill(int count, MakeCell make, int leastPages) {
    // With 6 slots, 13 cells need pageOf(12) + 1 = 3 pages. No cells are a case apart, since -1 /
    // 6 rounds to 0 and would give one page.
    const int pages = std::max(leastPages, count > 0 ? pageOf(count - 1) + 1 : 0);
    cellCount = count;
    makeCell = std::move(make);
    isFilled.assign(pages, false);
    container()->removeAllChildren();
    setPageCount(pages);
    fillPages();
}

void PagedGrid::offsetChanged() {
    fillPages();
    PageScrollView::offsetChanged();
}

void PagedGrid::fillPages() {
    const int perPage = static_cast<int>(layout.slots.size());
    for (int page = 0; page < static_cast<int>(isFilled.size()); ++page) {
        if (isFilled[page] || (layout.lazy && std::abs(page - getCurrentPage()) > 1)) continue;
        isFilled[page] = true;
        for (int index = page * perPage; index < std::min(cellCount, (page + 1) * perPage); ++index)
            kit::add(container(), makeCell(index), pageOrigin(page) + layout.slots[index % perPage]);
    }
}

PagedGrid* kit::grid(Node* parent, Vec2 at, GridLayout layout) {
    return add(parent, PagedGrid::create(std::move(layout)), at);
}

}  // namespace dov
