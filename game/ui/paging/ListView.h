#pragma once

#include <functional>

#include "engine/widget/TableView.h"

namespace dov {

/// The rows of a list. `count` and `heightOf` are called again at every `reload`, and `fill` whenever a row
/// comes into view.
struct ListRows {
    float height = 100;
    std::function<int()> count;
    /// Fills an empty row, which is as wide as the list. Dragging a button on it scrolls the list.
    std::function<void(Node& row, int index)> fill;
    /// Called for a tap on a row outside its buttons.
    std::function<void(int index)> tapped = {};
    bool scrollBar = false;
    /// For a list in which not every row has `height`.
    std::function<float(int index)> heightOf = {};
};

/// A vertical list of rows, the first on top; see `kit::list`.
class ListView : public Made<ListView, TableView>, private TableSource {
  public:
    bool init(Size view, ListRows source);
    /// Brings a row to the top of the view, or as near as the list's end allows.
    void showRow(int index);

  private:
    int cellCount(TableView&) override { return listRows.count(); }
    Size cellSize(TableView&, int index) override;
    ref<TableCell> cellAt(TableView&, int index) override;
    void cellTouched(TableView&, TableCell& cell) override;

    ListRows listRows;
};

namespace kit {
/// A list that fills `frame` of its parent.
ListView* list(Node* parent, const Rect& frame, ListRows rows);
}  // namespace kit

}  // namespace dov
