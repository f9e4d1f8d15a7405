#pragma once

#include "game/debug/frame/DebugCell.h"

namespace dov {

/// Shows a record's id and one of its numbers, with buttons to change the number.
class CounterDebugCell : public Made<CounterDebugCell, DebugCell> {
  public:
    bool init(int id, int most, const std::function<int()>& read, const std::function<void(int)>& write) {
        const auto words = [id, read] { return format("%d: %d回", id, read()); };
        Label* const label = addText(words(), 100, width() / 2 - 185, 30);
        addStepper(width() / 2, 1.3f, {0, most}, read(), [=](int value) {
            write(value);
            label->setText(words());
        });
        return true;
    }
};

}  // namespace dov
