#pragma once

#include "game/ui/PopupBaseLayer.h"

namespace dov {

class ListView;

/// The list of the dog's powers. A tap on one offers its next level.
class DogPowerupShop final : public Made<DogPowerupShop, PopupBaseLayer> {
  public:
    bool init();

  private:
    void didShownAlert() override;
    void openPower(int index);

    ListView* list = nullptr;
};

}  // namespace dov
