/*
 * A stamp with the picture for a served order; Stamp does the rest.
 */
#pragma once

#include "game/ui/effects/Stamp.h"

namespace dov {

class MissionClearStamp final : public Made<MissionClearStamp, Stamp> {
  public:
    bool init() { return Stamp::init("images/restaurant_mission_main_icon_clear.png"); }
};

}  // namespace dov
