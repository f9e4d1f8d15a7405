#pragma once

#include <functional>
#include <string>

#include "engine/widget/Menu.h"

namespace dov {

/// Minus and plus buttons that change an integer within a range. Its position is its centre. Made for list
/// rows: a drag that begins on it scrolls the list.
class Stepper : public Made<Stepper, Menu> {
  public:
    struct Range {
        int least = 0;
        int most = 0;
    };
    /// False when a picture is missing or the range is empty. `start` is clamped to the range; `changed` is
    /// called only for the player's changes.
    bool init(const std::string& minus, const std::string& plus, Range range, int start,
              std::function<void(int)> changed);
    int value() const { return number; }

  private:
    ref<MenuItem> button(const std::string& file, int step);
    void count(int step);

    Range range;
    int number = 0;
    std::function<void(int)> changed;
};

}  // namespace dov
