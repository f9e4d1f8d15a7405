#pragma once

#include <vector>

#include "engine/widget/ScrollViewEx.h"

namespace dov {

class TableView;

/// One row of a table. A cell that leaves the view may be reused for another row. Its listeners, actions and
/// timers are paused while it is out of view.
class TableCell : public Made<TableCell, Node> {
  public:
    int index() const { return row; }

  private:
    friend class TableView;
    int row = -1;
};

class TableSource {
  public:
    virtual int cellCount(TableView& table) = 0;
    virtual Size cellSize(TableView& table, int index) = 0;
    /// Returns the cell of a row: a new one, or one from `table.reuse()` with new contents.
    virtual ref<TableCell> cellAt(TableView& table, int index) = 0;
    virtual void cellTouched(TableView&, TableCell&) {}

  protected:
    ~TableSource() = default;
};

/// A list that creates only the rows in view, the first row on top. It queries its source when it enters the
/// scene, or earlier if it is scrolled before.
class TableView : public Made<TableView, ScrollViewEx> {
  public:
    /// The source must live as long as the table.
    bool init(TableSource& rows, Size view);
    ref<TableCell> reuse();
    /// Queries the source for all rows again and keeps the scroll position where possible.
    void reload();
    TableCell* cellInView(int index) const;
    /// Clamps the offset to the list.
    void setOffset(Vec2 offset, bool animated = false) override;
    void onEnter() override;

  protected:
    bool touchBegan(const Touch& touch) override;
    void touchEnded(const Touch& touch) override;
    void offsetChanged() override;

  private:
    void fillView();
    void retire(std::vector<ref<TableCell>> cells);

    TableSource* source = nullptr;
    /// The distance of each row's top from the top of the list. The last element is the list's height.
    std::vector<float> tops;
    std::vector<ref<TableCell>> shown;
    std::vector<ref<TableCell>> spare;
    bool isOnButton = false;  // the finger is on a button in the row, not on the row itself
};

}  // namespace dov
