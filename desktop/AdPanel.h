#pragma once

#include <functional>
#include <string>

#include "engine/scene/ColorLayer.h"
#include "engine/text/Label.h"

namespace dov {

/// Simulates a phone's full-screen ad: it covers the game for some seconds and can't be closed. Meanwhile the
/// game is in the background, so it is paused.
class AdPanel : public Made<AdPanel, ColorLayer> {
  public:
    static void show(const std::string& title, double seconds, std::function<void()> ended);
    bool init(const std::string& title, double seconds, std::function<void()> ended);

  private:
    /// Posts itself again until the end, because actions and timers are stopped in the background.
    void waitForEnd();

    ref<Label> countdown;
    int64_t end = 0;  // as deviceClock::uptime
    std::function<void()> callback;
};

}  // namespace dov
