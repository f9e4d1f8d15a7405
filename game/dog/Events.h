#pragma once

#include "engine/event/Event.h"
#include "game/home/HomeItemId.h"

/// What the dog and its festivals announce.
namespace dov::events {

/// There may be new things on the home floor that the dog found while the player was away.
inline constinit Event<> dogAutoBonusRefreshed{"NotifDogAutoBonusRefreshed"};

/// Also sent when only the time of the next festival was set.
inline constinit Event<> feverStart{"NotifFeverStart"};
/// A thing that lies on the home floor now.
inline constinit Event<HomeItemId> feverThrowFood{"NotifFeverThrowFood"};
inline constinit Event<> feverFinish{"NotifFeverFinish"};

}  // namespace dov::events
