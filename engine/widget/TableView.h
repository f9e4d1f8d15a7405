#pragma once

#include <vector>

#include "engine/widget/ScrollViewEx.h"

namespace dov {

class TableView;

/// One row of a table. Rows that leave the view are used again, so a cell builds itself from its index each
/// time; its listeners, actions and timers rest while it is out of view, and then go on.
class TableCell : public Made<TableCell, Node> {
  public:
    int index() const { return row; }

  private:
    friend class TableView;
    int row = -1;
};

/// What a table shows.
class TableSource {
  public:
    virtual int cellCount(TableView& table) = 0;
    virtual Size cellSize(TableView& table, int index) = 0;
    /// Take a cell from `table.reuse()` where there is one.
    virtual ref<TableCell> cellAt(TableView& table, int index) = 0;
    virtual void cellTouched(TableView&, TableCell&) {}

  protected:
    ~TableSource() = default;
};

/// A list of rows, first row on top, that makes only the rows in view. It asks its source when it enters the
/// scene, or earlier when it is to scroll.
class TableView : public Made<TableView, ScrollViewEx> {
  public:
    /// The source outlives the table: as a rule it is the popup that holds it.
    bool init(TableSource& rows, Size view);
    ref<TableCell> reuse();
    /// Asks the source for all rows again; what stands at the top of the view stays there where it can.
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
    std::vector<float>
        tops;  // distance of each row's upper edge from the list's top, and the total at the end
    std::vector<ref<TableCell>> shown;
    std::vector<ref<TableCell>> spare;
    bool isOnButton = false;  // the finger taps a button, not the row below it
};

}  // namespace dov
