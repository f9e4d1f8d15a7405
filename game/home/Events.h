#pragma once

#include "engine/event/Event.h"

/// What happens in the home.
namespace dov::events {

// Something from the floor goes into the purse: it is picked up, it is paid in.
inline constinit Event<> walletShow{"NotifWalletShow"};
inline constinit Event<> walletRefresh{"NotifWalletRefresh"};

}  // namespace dov::events
