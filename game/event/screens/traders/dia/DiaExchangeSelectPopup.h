#pragma once

#include "game/event/DiaExchangeManager.h"
#include "game/ui/PopupBaseLayer.h"

namespace dov {

/// Offers dia for coins or for tickets. After a trade it closes and sends events::diaExchangeDidFinish.
class DiaExchangeSelectPopup final : public Made<DiaExchangeSelectPopup, PopupBaseLayer> {
  public:
    bool init();

  private:
    void addOffer(Node* panel, DiaExchangeManager::Type type, Vec2 at);
    void showConfirmPopup(DiaExchangeManager::Type type);
    void showShortage(DiaExchangeManager::Type type);
    void showDia();
};

}  // namespace dov
