#pragma once

#include <string>

#include "engine/event/Event.h"

namespace dov::events {

/// Goods of the shop or the beginner pack were bought, so views that show prices or possessions have to
/// refresh.
inline constinit Event<> shopAfterBuy{"NotifShopAfterBuy"};
/// The range of goods has changed, for example by a new rank, so an open page has to rebuild its cells.
inline constinit Event<> shopRefresh{"NotifShopRefresh"};

// The store: the pending purchase was delivered, or it failed or was cancelled.
inline constinit Event<> buyItemComplete{"NotifBuyItemComplete"};
inline constinit Event<> buyItemFailed{"NotifBuyItemFailed"};
// The store has sent all its prices, or some could not be fetched.
inline constinit Event<> didUpdateCurrencyData{"NotifDidupdateCurrencyData"};
inline constinit Event<> didUpdateCurrencyDataFailed{"NotifDidupdateCurrencyDataFailed"};

// The button in a row of the dia shop was tapped: that of a pack, counted from 1, or that of the video.
struct PurchaseStart {
    int idx = 0;
};
inline constinit Event<PurchaseStart> inAppPurchaseStart{"NotifInAppPurchaseStart"};
inline constinit Event<> diaShopRewardVideoStart{"NotifDiaShopRewardVideoStart"};
/// The player has received dia in the dia shop, for money or for a video.
inline constinit Event<> diaShopPopupDidPurchaseDia{"NotifDiaShopPopupDidPurchaseDia"};

}  // namespace dov::events
