#pragma once

#include <functional>

#include "game/ui/TouchableSprite.h"

namespace dov {

class Gauge;

/// A dish on its stove. It is grey at first and fills with colour from below as it cooks; when it is done, a
/// tap collects it.
class PanSprite final : public Made<PanSprite, TouchableSprite> {
  public:
    /// False for a dish without a picture.
    bool init(int foodId, std::function<void()> collect);
    void setPercentage(float percent);
    void finishCooking();
    void smokeAnimation();
    /// Prepares the flight into the storehouse: disables taps and removes the mark of a finished dish.
    void leaveStove();

    bool onTouchBegan(const Touch& touch) override;
    void onTouchEnded(const Touch& touch) override;

  private:
    std::function<void()> collected;
    Gauge* colour = nullptr;
    Node* doneMark = nullptr;
};

}  // namespace dov
