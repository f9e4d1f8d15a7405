/*
 * Makes a table view its own data source: the callbacks in `listRows` answer its questions about
 * count, size, content and taps. `init` stores them before it hands itself to the table as the
 * source.
 */
#include "game/ui/paging/ListView.h"

#include <algorithm>

#include "game/ui/Kit.h"
#include "game/ui/paging/ScrollBarView.h"

namespace dov {

bool ListView::init(Size view, ListRows source) {
    listRows = std::move(source);
    return TableView::init(*this, view);
}

void ListView::showRow(int index) {
    reload();
    float above = 0;
    for (int row = 0; row < std::min(index, listRows.count()); ++row) above += cellSize(*this, row).height;
    // The minimum offset shows the top of the list, and the rows above add their heights to it.
    // With rows of 100, index 3 adds 300.
    setOffset({0, minOffset().y + above});
}

Size ListView::cellSize(TableView&, int index) {
    return {size().width, listRows.heightOf ? listRows.heightOf(index) : listRows.height};
}

ref<TableCell> ListView::cellAt(TableView& table, int index) {
    // Rows are not reused, so nothing that `fill` added before is left over.
    reuse();
    ref<TableCell> row = TableCell::create();
    row->setSize(cellSize(table, index));
    listRows.fill(*row, index);
    return row;
}

void ListView::cellTouched(TableView&, TableCell& cell) {
    if (listRows.tapped) listRows.tapped(cell.index());
}

ListView* kit::list(Node* parent, const Rect& frame, ListRows rows) {
    // Read first, because `rows` is moved away in the next statement.
    const bool hasBar = rows.scrollBar;
    ListView* const made = add(parent, ListView::create(frame.size(), std::move(rows)), {frame.x, frame.y});
    if (hasBar) ScrollBarView::create(made);
    return made;
}

}  // namespace dov
