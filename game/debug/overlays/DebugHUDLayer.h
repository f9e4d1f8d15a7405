#pragma once

#include "game/debug/overlays/DebugOverlay.h"

namespace dov {

inline constexpr char kDefaultKeyDebugShown[] = "DefaultKeyDebugShown";

/// The overlay for every scene of the game: the way into the debug menu, and quick gifts.
class DebugHUDLayer final : public Made<DebugHUDLayer, DebugOverlay> {
  public:
    bool init();

  private:
    void showTestPopups();
};

}  // namespace dov
