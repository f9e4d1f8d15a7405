#pragma once

#include "engine/event/Event.h"

/// What the shop announces.
namespace dov::events {

/// Something was bought: what shows prices and possessions draws itself anew.
inline constinit Event<> shopAfterBuy{"NotifShopAfterBuy"};
/// Ranks, goals or a new world have changed what is sold: an open page draws all its goods anew.
inline constinit Event<> shopRefresh{"NotifShopRefresh"};

}  // namespace dov::events
