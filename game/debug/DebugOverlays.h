#pragma once

#include "engine/base/Instance.h"
#include "engine/scene/Timers.h"

namespace dov {

/// The only way into the debug tools. Once it exists, it puts the overlays on each scene of the game that is
/// shown, so the game needs to know nothing of them.
class DebugOverlays : public Instance<DebugOverlays> {
  public:
    static void switchOn() { getInstance(); }
    void initData();

  private:
    static void coverRunningScene();

    Timers timers;
};

}  // namespace dov
