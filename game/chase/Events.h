#pragma once

#include "engine/event/Event.h"

/// What the field of a chase tells its scene.
namespace dov::events {

/// The dog has landed, and the field knows on what.
inline constinit Event<> huntGameProceed{"NotifHuntGameProceed"};
/// With the food's id.
inline constinit Event<int> pickupItem{"NotifPickupItem"};
inline constinit Event<> pickupDia{"NotifPickupDia"};

}  // namespace dov::events
