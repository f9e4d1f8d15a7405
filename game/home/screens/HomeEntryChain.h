#pragma once

#include <functional>

#include "engine/scene/Node.h"

namespace dov {

/// Shows what is due when the player enters the home: a step of the tutorial, a goal, a present or a notice.
/// Only the first one is shown; the others wait for the next visit. Messages about restored purchases come
/// before it.
class HomeEntryChain : public Made<HomeEntryChain, Node> {
  public:
    /// Plays the animation of the home's rebuilding and calls its argument at the end.
    using UnlockEffect = std::function<void(std::function<void()>)>;

    bool init(UnlockEffect effect);
    void onEnterTransitionDidFinish() override;
    /// Celebrates the goal that was just confirmed.
    void showUnlockEffect();

  private:
    void confirmRestoredPurchases();
    void showFirstThatIsDue();
    void explainFirstGoal();
    void moveToOpeningStory();

    UnlockEffect playUnlockEffect;
    bool hasRun = false;
};

}  // namespace dov
