#pragma once

#include "game/ui/PopupBaseLayer.h"

namespace dov {

/// The wardrobe: a door to the dog's costumes and one to the chef's. The close button puts the chosen ones
/// on. When it opens, the wardrobe exchanges tickets from the crossover campaign for costumes.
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
