#pragma once

#include "engine/app/Application.h"
#include "engine/scene/Timers.h"

namespace dov {

/// The game as the phone starts it: what happens at launch, on the way to the background and on the way back.
class GameApplication : public Application {
  public:
    bool applicationDidFinishLaunching() override;
    void applicationDidEnterBackground() override;
    void applicationWillEnterForeground() override;

  private:
    void prepareAds();
    Timers timers;
};

}  // namespace dov
