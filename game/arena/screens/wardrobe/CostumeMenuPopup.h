#pragma once

#include "game/ui/PopupBaseLayer.h"

namespace dov {

/// The wardrobe: a door to the dog's costumes and one to the chef's. What is chosen behind them is put on
/// when the player leaves by the close button. As it opens, it exchanges the crossover's costume tickets.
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
