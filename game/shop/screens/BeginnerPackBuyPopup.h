#pragma once

#include "game/shop/screens/StoreVisit.h"
#include "game/ui/PopupBaseLayer.h"

namespace dov {

class BitmapLabel;

/// The offer of the beginner pack, with its price and the time that is left, which starts when the popup
/// opens for the first time.
class BeginnerPackBuyPopup final : public Made<BeginnerPackBuyPopup, PopupBaseLayer> {
  public:
    bool init();
    void showAnimation(std::function<void()> closed) override;

  private:
    void backKey() override;
    void updatePrice();
    void buy();
    void purchaseFinished();

    BitmapLabel* priceLabel = nullptr;
    BitmapLabel* regularPriceLabel = nullptr;
    StoreVisit store;
};

}  // namespace dov
