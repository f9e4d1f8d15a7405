#pragma once

#include "engine/event/Event.h"

/// What the dog and its festivals announce.
namespace dov::events {

/// There may be new things on the home floor that the dog found while the player was away.
inline constinit Event<> dogAutoBonusRefreshed{"NotifDogAutoBonusRefreshed"};

}  // namespace dov::events
