#pragma once

#include <functional>

#include "engine/scene/Layer.h"

namespace dov {

/// Plays over the home after a restaurant goal: a white flash, then the signal to rebuild the home, smoke
/// where it changes, and confetti. It removes itself.
class UnlockEffectLayer final : public Made<UnlockEffectLayer, Layer> {
  public:
    bool init(int goal);
    /// The callback runs when the effect begins to fade.
    void setCallback(std::function<void()> finished) { callback = std::move(finished); }
    void startUnlockEffect();

  private:
    void reveal();
    void showSmoke();
    void addSmoke(Vec2 at);
    void fadeAway();

    int goalId = 0;
    std::function<void()> callback;
};

}  // namespace dov
