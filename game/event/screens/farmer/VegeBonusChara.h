#pragma once

#include "game/home/screens/HomeObject.h"
#include "game/hunt/screens/Farmer.h"

namespace dov {

/// The farmer in the home. He makes his offer once: either the game begins, or he walks off.
class VegeBonusChara final : public Made<VegeBonusChara, Farmer>, public HomeObject {
  public:
    bool init();
    void onTouchEnded(const Touch& touch) override;

  private:
    void showAlert();
    void dismissAnimation();
};

}  // namespace dov
