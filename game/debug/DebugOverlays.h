#pragma once

#include "engine/base/Instance.h"
#include "engine/scene/Timers.h"

namespace dov {

/// Once created, it adds the debug overlays to every scene of the game that is shown. They are the only way
/// into the debug tools, and the game itself knows nothing of them.
class DebugOverlays : public Instance<DebugOverlays> {
  public:
    static void switchOn() { getInstance(); }
    void initData();

  private:
    static void coverRunningScene();

    Timers timers;
};

}  // namespace dov
