#pragma once

#include "engine/event/Event.h"

/// What happens in the home.
namespace dov::events {

// Something from the floor goes into the purse: it is picked up, it is paid in.
inline constinit Event<> walletShow{"NotifWalletShow"};
inline constinit Event<> walletRefresh{"NotifWalletRefresh"};

struct NewJunkItem {
    int itemId = 0;
};
/// The first treasure of its kind. The dia for it are the player's already.
inline constinit Event<NewJunkItem> junkItemNewOneGet{"NotifJunkItemNewOneGet"};

}  // namespace dov::events
