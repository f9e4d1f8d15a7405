#pragma once

#include "engine/event/Event.h"
#include "game/home/HomeItemId.h"

namespace dov::events {

/// There may be new things on the home floor that the dog found while the player was away.
inline constinit Event<> dogAutoBonusRefreshed{"NotifDogAutoBonusRefreshed"};

/// The dog is back, and its find was added to the home floor.
inline constinit Event<HomeItemId> dogPickupItem{"NotifDogPickupItem"};
inline constinit Event<> dogPowerupBuy{"NotifDogPowerupBuy"};

/// The player got a golden bone, which can start a fever.
inline constinit Event<> feverEnabled{"NotifFeverEnabled"};
/// The chef takes out the golden bone. `feverCalledOff` follows if the start of the fever could not be
/// stored.
inline constinit Event<> feverPreStart{"NotifFeverPreStart"};
inline constinit Event<> feverCalledOff{"NotifFeverCalledOff"};
/// A fever has started, or only the time of the next one was set.
inline constinit Event<> feverStart{"NotifFeverStart"};
/// An item was thrown onto the home floor. It is already stored.
inline constinit Event<HomeItemId> feverThrowFood{"NotifFeverThrowFood"};
inline constinit Event<> feverFinish{"NotifFeverFinish"};

}  // namespace dov::events
