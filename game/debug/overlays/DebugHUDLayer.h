#pragma once

#include "game/debug/overlays/DebugOverlay.h"

namespace dov {

inline constexpr char kDefaultKeyDebugShown[] = "DefaultKeyDebugShown";

/// The overlay for every scene of the game. Its buttons open the debug menu or give something to the player.
class DebugHUDLayer final : public Made<DebugHUDLayer, DebugOverlay> {
  public:
    bool init();

  private:
    void showTestPopups();
};

}  // namespace dov
