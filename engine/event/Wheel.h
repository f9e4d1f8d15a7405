#pragma once

#include "engine/event/Event.h"

namespace dov::events {

/// The mouse wheel, on the desktop. The payload is the number of notches; positive is away from the player,
/// which scrolls back.
inline constinit Event<float> wheelTurned{"WheelTurned"};

}  // namespace dov::events
