#pragma once

#include "engine/event/Event.h"

namespace dov::events {

struct TappedPlace {
    int map_id = 0;
};
/// The player has tapped an open place of the world map.
inline constinit Event<TappedPlace> mapTappedMapIcon{"NotifMapTappedMapIcon"};

}  // namespace dov::events
