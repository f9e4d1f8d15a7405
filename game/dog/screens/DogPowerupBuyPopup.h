#pragma once

#include "game/ui/PopupBaseLayer.h"

namespace dov {

class DogPower;

/// Offers the next level of one of the dog's powers for tickets. Missing tickets are paid in dia.
class DogPowerupBuyPopup final : public Made<DogPowerupBuyPopup, PopupBaseLayer> {
  public:
    bool init(DogPower& offered);
    /// Shows how many dia the level costs and offers the dia shop.
    void showDiaShowtagePopup();

  private:
    void addLevel(Node* panel);
    void addButtons(Node* panel);
    void levelupByTicket();
    void showLevelupByDiaPopup();
    void showDidLevelupPopup();

    DogPower* power = nullptr;
};

}  // namespace dov
