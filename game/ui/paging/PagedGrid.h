#pragma once

#include <functional>
#include <vector>

#include "game/ui/paging/PageScrollView.h"

namespace dov {

struct GridLayout {
    Size page;
    /// The positions of the cells on each page, in the order in which they are filled.
    std::vector<Vec2> slots;
    /// The visible area, if it isn't one page. A wider view has its page in the middle.
    Size view = {};
    /// For long lists: a page gets its cells only when it or its neighbour is shown.
    bool lazy = false;

    /// Slots row by row from the first; `step` leads to the next column and the next row.
    static std::vector<Vec2> rows(Vec2 first, Vec2 step, int columns, int rows);
};

/// Cells on pages that the player leafs through; see `kit::grid`. The base class can add arrows and dots.
class PagedGrid : public Made<PagedGrid, PageScrollView> {
  public:
    using MakeCell = std::function<ref<Node>(int index)>;

    bool init(GridLayout cells);
    /// Replaces all cells, and stays on the current page if it still exists. There are as many pages as the
    /// cells need, and at least `leastPages`.
    void fill(int count, MakeCell make, int leastPages = 0);
    int pageOf(int index) const { return index / static_cast<int>(layout.slots.size()); }
    /// The lower left corner of a page in `container()`, for adding other things to it. Counted from 0.
    Vec2 pageOrigin(int page) const { return {layout.page.width * static_cast<float>(page), 0}; }

  protected:
    void offsetChanged() override;

  private:
    void fillPages();

    GridLayout layout;
    int cellCount = 0;
    MakeCell makeCell;
    std::vector<bool> isFilled;  // by page
};

namespace kit {
/// An empty grid, placed by the lower left corner of its view.
PagedGrid* grid(Node* parent, Vec2 at, GridLayout layout);
}  // namespace kit

}  // namespace dov
