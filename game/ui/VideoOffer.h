#pragma once

#include <functional>

#include "engine/event/Event.h"
#include "game/services/AdManager.h"

namespace dov {

/// Offers a reward for watching a video. It starts one video at a time, is ready again when that fails or is
/// closed early, gives the reward once, and sends the analytics events. A button that starts the video must
/// be `repeating`, so that the player can try again:
///
///     VideoOffer video{InterstitialType::HuntPointRecover, [this] { recoverHuntPointByVideo(); }};
///     video.announce();
///     kit::button(…, [this] { video.watch(); });
///
/// AdManager decides whether a video may be offered. `rewarded` gives the reward.
class VideoOffer {
  public:
    /// `missed` runs when a video could not be shown, or was closed before its reward was reported.
    VideoOffer(InterstitialType placement, std::function<void()> rewarded, std::function<void()> missed = {});
    ~VideoOffer();
    VideoOffer(const VideoOffer&) = delete;
    VideoOffer& operator=(const VideoOffer&) = delete;

    /// Sends the analytics event for an offer that was shown.
    void announce() const { report("popup_display"); }
    /// Starts the video and sends its event, unless the last one is still running.
    void watch();
    void decline() const { report("no"); }
    bool isWatching() const { return watching; }

  private:
    void report(const char* label) const;
    void videoFinished();
    void videoMissed();

    const InterstitialType type;
    const std::function<void()> onRewarded;
    const std::function<void()> onMissed;
    bool watching = false;
    Listeners listeners;
};

}  // namespace dov
