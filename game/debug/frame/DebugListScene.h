#pragma once

#include "game/debug/frame/DebugCell.h"
#include "game/debug/frame/DebugScreen.h"

namespace dov {

class ListView;

/// One row of a debug list: `{"label", what a tap does, "what the message box says afterwards"}`. A row
/// without an action can still have a `cell` that reacts to taps.
struct DebugRow {
    std::string label = {};
    std::function<void()> action = {};
    std::string confirmation = {};
    std::string title = debug::messageTitle;
    /// Creates what the row shows besides its label.
    std::function<ref<Node>()> cell = {};
};
using DebugRows = std::vector<DebugRow>;

struct DebugListLook {
    bool isIndexed = false;
    float fontSize = 30;
    float rowHeight = 100;
    float freeAbove = 40;
    float freeBelow = 0;
};

/// A debug scene that is a list of rows under a "back" button. A subclass passes its rows to `init`.
class DebugListScene : public Made<DebugListScene, DebugScreen> {
  public:
    static constexpr DebugListLook indexed{.isIndexed = true};
    /// Leaves the lower part of the screen free for the subclass.
    static constexpr DebugListLook upperIndexed{.isIndexed = true, .freeBelow = 500};

    bool init(DebugRows list, const DebugListLook& style = {});
    const DebugRows& getRows() const { return rows; }
    ListView* getTableView() const { return table; }

  protected:
    void setRows(DebugRows list);

    /// A row for each record of a list.
    template <class Records, class MakeRow>
    static DebugRows rowsOf(const Records& records, MakeRow makeRow) {
        DebugRows made;
        for (const auto& record : records) made.push_back(makeRow(record));
        return made;
    }
    /// A row that consists of a `Cell` created from the record.
    template <class Cell, class Record>
    static DebugRow cellRow(Record* record) {
        return {.cell = [record] { return Cell::create(*record); }};
    }

  private:
    void fill(Node& row, int index) const;
    void run(int index);

    DebugRows rows;
    DebugListLook look;
    ListView* table = nullptr;
};

}  // namespace dov
