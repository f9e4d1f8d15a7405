#pragma once

#include "engine/event/Event.h"

/// Events that the field of a chase sends.
namespace dov::events {

/// The dog has made a step, and the field has checked for collisions.
inline constinit Event<> huntGameProceed{"NotifHuntGameProceed"};
/// The dog has picked up the food with this id.
inline constinit Event<int> pickupItem{"NotifPickupItem"};
inline constinit Event<> pickupDia{"NotifPickupDia"};

}  // namespace dov::events
