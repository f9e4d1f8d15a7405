#pragma once

#include "engine/event/Event.h"
#include "game/home/HomeItemId.h"

/// Events of the dog and its fevers.
namespace dov::events {

/// There may be new things on the home floor that the dog found while the player was away.
inline constinit Event<> dogAutoBonusRefreshed{"NotifDogAutoBonusRefreshed"};

/// The dog is back, and its find was added to the home floor.
inline constinit Event<HomeItemId> dogPickupItem{"NotifDogPickupItem"};
/// A level of one of the dog's powers was bought.
inline constinit Event<> dogPowerupBuy{"NotifDogPowerupBuy"};

/// The player has been given a golden bone.
inline constinit Event<> feverEnabled{"NotifFeverEnabled"};
/// The chef takes out the bone. `feverStart` follows, or `feverCalledOff` when it could not be stored.
inline constinit Event<> feverPreStart{"NotifFeverPreStart"};
inline constinit Event<> feverCalledOff{"NotifFeverCalledOff"};
/// A fever has started, or only the time of the next one was set.
inline constinit Event<> feverStart{"NotifFeverStart"};
/// An item was thrown onto the home floor. It is already stored.
inline constinit Event<HomeItemId> feverThrowFood{"NotifFeverThrowFood"};
inline constinit Event<> feverFinish{"NotifFeverFinish"};

}  // namespace dov::events
