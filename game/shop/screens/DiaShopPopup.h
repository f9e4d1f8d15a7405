#pragma once

#include <vector>

#include "game/app/screens/MenuBasePopup.h"
#include "game/shop/screens/StoreVisit.h"
#include "game/ui/VideoOffer.h"

namespace dov {

class ListView;

/// The dia shop: a video if one is available, the store's packs, and the button to the offer wall. The list
/// appears when the store's prices are known.
class DiaShopPopup final : public Made<DiaShopPopup, MenuBasePopup> {
  public:
    bool init();
    void showAnimation(std::function<void()> closed) override;
    /// Tells the player that a pack has arrived, bought just now or restored.
    void onPurchaseComplete(bool isRestored, const std::string& productId);

  private:
    void backKey() override;
    void makeView();
    void fillRow(Node& row, int cellIndex);
    void startInAppPurchase(int cellIndex);
    void onPurchaseFailed();
    void getVideoReward();

    ListView* list = nullptr;
    std::vector<int> cellIndexes;  // one for each row, from the top
    weak<Node> offerWallBanner;
    StoreVisit store;
    VideoOffer video{InterstitialType::DiaShop, [this] { getVideoReward(); }};
};

}  // namespace dov
