#pragma once

#include <functional>

namespace dov {

/// The dog's tips. Each tip is shown once, after the player has reached its rank.
class TipsManager {
  public:
    static bool shouldShowTips();
    /// Shows the next tip, if one is due. `closed` runs when the player closes it, or else at once.
    static void showTips(std::function<void()> closed);
};

}  // namespace dov
