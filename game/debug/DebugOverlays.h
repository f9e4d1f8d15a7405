#pragma once

#include "engine/base/Instance.h"
#include "engine/scene/Timers.h"

namespace dov {

/// Adds the debug overlays to each scene of the game that is shown. They are the only way into the debug
/// tools.
class DebugOverlays : public Instance<DebugOverlays> {
  public:
    static void switchOn() { getInstance(); }
    void initData();

  private:
    static void coverRunningScene();

    Timers timers;
};

}  // namespace dov
