#pragma once

#include "engine/event/Event.h"

namespace dov::events {

/// The mouse's wheel, on the desktop: notches away from the player, which scrolls back, or towards them.
inline constinit Event<float> wheelTurned{"WheelTurned"};

}  // namespace dov::events
