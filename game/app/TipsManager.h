#pragma once

#include <functional>

namespace dov {

/// The dog's tips. Each belongs to a rank and is shown once, in their order, when the player has reached it.
class TipsManager {
  public:
    static bool shouldShowTips();
    /// Shows the next tip. The callback runs when it is closed, at once when none is due.
    static void showTips(std::function<void()> closed);
};

}  // namespace dov
