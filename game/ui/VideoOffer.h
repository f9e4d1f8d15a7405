#pragma once

#include <functional>

#include "engine/event/Event.h"
#include "game/services/AdManager.h"

namespace dov {

/// A reward for watching a video, as a member of the screen that offers it. It starts one video at a time, is
/// ready again when that fails or is closed early, gives the reward once, and sends the analytics reports.
/// Its button therefore accepts repeated taps and needs no arming:
///
///     VideoOffer video{InterstitialType::HuntPointRecover, [this] { recoverHuntPointByVideo(); }};
///     video.announce();
///     kit::button(…, [this] { video.watch(); });
///
/// Whether a video may be offered at all is for AdManager to say, and `rewarded` calls the rule that pays.
class VideoOffer {
  public:
    /// `missed` runs when a video has ended without its reward.
    VideoOffer(InterstitialType placement, std::function<void()> rewarded, std::function<void()> missed = {});
    ~VideoOffer();
    VideoOffer(const VideoOffer&) = delete;
    VideoOffer& operator=(const VideoOffer&) = delete;

    /// Reports that the player was shown the offer.
    void announce() const { report("popup_display"); }
    /// Starts the video and reports it; nothing while the last one is still running.
    void watch();
    /// Reports that the player said no.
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
