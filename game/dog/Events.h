#pragma once

#include "engine/event/Event.h"
#include "game/home/HomeItemId.h"

/// What the dog and its festivals announce.
namespace dov::events {

/// There may be new things on the home floor that the dog found while the player was away.
inline constinit Event<> dogAutoBonusRefreshed{"NotifDogAutoBonusRefreshed"};

/// The dog is back, and what it fetched lies on the home floor.
inline constinit Event<HomeItemId> dogPickupItem{"NotifDogPickupItem"};
/// A level of one of its powers was bought.
inline constinit Event<> dogPowerupBuy{"NotifDogPowerupBuy"};

/// The player has been given a golden bone.
inline constinit Event<> feverEnabled{"NotifFeverEnabled"};
/// The chef takes out the bone. `feverStart` follows, or `feverCalledOff` when it could not be stored.
inline constinit Event<> feverPreStart{"NotifFeverPreStart"};
inline constinit Event<> feverCalledOff{"NotifFeverCalledOff"};
/// Also sent when only the time of the next festival was set.
inline constinit Event<> feverStart{"NotifFeverStart"};
/// A thing that lies on the home floor now.
inline constinit Event<HomeItemId> feverThrowFood{"NotifFeverThrowFood"};
inline constinit Event<> feverFinish{"NotifFeverFinish"};

}  // namespace dov::events
