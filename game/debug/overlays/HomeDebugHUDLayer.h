#pragma once

#include "game/debug/overlays/DebugOverlay.h"

namespace dov {

inline constexpr char kDefaultKeyHomeDebugShown[] = "DefaultKeyHomeDebugShown";

/// The overlay for the home. Each button calls a visitor or starts an effect.
class HomeDebugHUDLayer final : public Made<HomeDebugHUDLayer, DebugOverlay> {
  public:
    bool init();
};

}  // namespace dov
