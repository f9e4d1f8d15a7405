#pragma once

#include "game/ui/PopupBaseLayer.h"

namespace dov {

/// The wardrobe: a door to the dog's costumes and one to the chef's. What is chosen behind them is put on
/// when the player leaves by the close button. When it opens, it turns tickets that the player won in the
/// crossover campaign into costumes.
class CostumeMenuPopup final : public Made<CostumeMenuPopup, PopupBaseLayer> {
  public:
    bool init();

  private:
    void didShownAlert() override { checkAndGetCollaboReward(); }
    void checkAndGetCollaboReward();
    void closeOrChangeCostume();

    Node* panel = nullptr;
};

}  // namespace dov
