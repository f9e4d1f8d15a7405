#pragma once

#include "game/debug/overlays/DebugOverlay.h"

namespace dov {

inline constexpr char kDefaultKeyHomeDebugShown[] = "DefaultKeyHomeDebugShown";

/// The overlay for the home. Its buttons show visitors, gifts and effects at once.
class HomeDebugHUDLayer final : public Made<HomeDebugHUDLayer, DebugOverlay> {
  public:
    bool init();
};

}  // namespace dov
