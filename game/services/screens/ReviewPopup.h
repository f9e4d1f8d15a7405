#pragma once

#include <functional>

namespace dov {

/// The dog asks whether the game is fun, and sends a happy player to the store to say so.
class ReviewPopup {
  public:
    /// `done` runs once, at the player's last choice; the dog's apology may still follow it.
    static void showReviewPopup(std::function<void()> done);
};

}  // namespace dov
