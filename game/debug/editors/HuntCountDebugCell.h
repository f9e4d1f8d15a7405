/*
 * Ties the counter cell to a hunting tool: the stepper reads and writes its hunt count, up to
 * 100000.
 */
#pragma once

#include "game/debug/editors/CounterDebugCell.h"
#include "game/hunt/HuntItem.h"

namespace dov {

class HuntCountDebugCell final : public Made<HuntCountDebugCell, CounterDebugCell> {
  public:
    // The tool is held by reference and must outlive the cell.
    bool init(HuntItem& tool) {
        return CounterDebugCell::init(
            tool.getId(), 100000, [&tool] { return tool.getHuntCount(); },
            [&tool](int count) { tool.changeHuntCount(count); });
    }
};

}  // namespace dov
