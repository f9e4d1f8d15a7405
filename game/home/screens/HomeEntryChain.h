#pragma once

#include <functional>

#include "engine/scene/Node.h"

namespace dov {

/// Shows what is due when the player enters the home, such as a step of the tutorial, a goal or a present.
/// Normally only the first one is shown, and the others wait for the next visit. Messages about restored
/// purchases come before it.
class HomeEntryChain : public Made<HomeEntryChain, Node> {
  public:
    /// Plays the animation of the home's rebuilding, then calls its argument if the player is still there.
    using UnlockEffect = std::function<void(std::function<void()>)>;

    bool init(UnlockEffect effect);
    void onEnterTransitionDidFinish() override;
    /// Celebrates the goal that was just confirmed.
    void showUnlockEffect();

  private:
    void confirmRestoredPurchases();
    void showFirstThatIsDue();
    void explainFirstGoal();
    void leaveSoon(void (*leave)());

    UnlockEffect playUnlockEffect;
    bool hasRun = false;
};

}  // namespace dov
