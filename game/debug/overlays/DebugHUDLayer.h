#pragma once

#include "game/debug/overlays/DebugOverlay.h"

namespace dov {

inline constexpr char kDefaultKeyDebugShown[] = "DefaultKeyDebugShown";

/// The overlay for every scene of the game: buttons for the debug menu and for gifts.
class DebugHUDLayer final : public Made<DebugHUDLayer, DebugOverlay> {
  public:
    bool init();

  private:
    void showTestPopups();
};

}  // namespace dov
