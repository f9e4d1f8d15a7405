#pragma once

#include "engine/event/Event.h"

namespace dov::events {

/// The mouse's wheel, on the desktop: the number of notches, positive away from the player, which scrolls
/// back.
inline constinit Event<float> wheelTurned{"WheelTurned"};

}  // namespace dov::events
