#pragma once

#include <string>

#include "engine/event/Event.h"

/// What the shop announces.
namespace dov::events {

/// Something was bought: what shows prices and possessions draws itself anew.
inline constinit Event<> shopAfterBuy{"NotifShopAfterBuy"};
/// Ranks, goals or a new world have changed what is sold: an open page draws all its goods anew.
inline constinit Event<> shopRefresh{"NotifShopRefresh"};

// The store: the pending purchase was delivered, or it failed or was cancelled.
inline constinit Event<> buyItemComplete{"NotifBuyItemComplete"};
inline constinit Event<> buyItemFailed{"NotifBuyItemFailed"};
// The store has named all its prices, or not all of them.
inline constinit Event<> didUpdateCurrencyData{"NotifDidupdateCurrencyData"};
inline constinit Event<> didUpdateCurrencyDataFailed{"NotifDidupdateCurrencyDataFailed"};

// The rows of the dia shop ask for a pack, counted from 1, or for the video.
struct PurchaseStart {
    int idx = 0;
};
inline constinit Event<PurchaseStart> inAppPurchaseStart{"NotifInAppPurchaseStart"};
inline constinit Event<> diaShopRewardVideoStart{"NotifDiaShopRewardVideoStart"};
/// The dia shop has given dia, for money or for a video.
inline constinit Event<> diaShopPopupDidPurchaseDia{"NotifDiaShopPopupDidPurchaseDia"};

}  // namespace dov::events
