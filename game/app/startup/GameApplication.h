#pragma once

#include <future>

#include "engine/app/Application.h"
#include "engine/scene/Timers.h"
#include "game/app/startup/FailedWriteNotice.h"

namespace dov {

/// The game as the phone starts it: what happens at launch, on the way to the background and on the way back.
class GameApplication : public Application {
  public:
    /// Returns false if the save can't be used. Then the game only shows a scene with the reason.
    bool applicationDidFinishLaunching() override;
    void applicationDidEnterBackground() override;
    void applicationWillEnterForeground() override;

  private:
    void prepareAds();

    bool isPlaying = false;
    Timers timers;
    ref<FailedWriteNotice> failedWriteNotice;
    std::future<void> soundsReady;
};

}  // namespace dov
