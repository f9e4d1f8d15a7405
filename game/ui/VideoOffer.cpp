#include "game/ui/VideoOffer.h"

#include "game/app/GATracker.h"
#include "game/services/Events.h"

namespace dov {
namespace {

/// The offer that started the latest video and has not been rewarded for it. Several offers can have the same
/// placement, and an ad network may report the reward after it has reported the end.
const VideoOffer* owed = nullptr;

/// The placement's name in analytics.
const char* actionOf(InterstitialType placement) {
    switch (placement) {
        case InterstitialType::HomeBird:
            return "sparrow";
        case InterstitialType::HuntPointRecover:
            return "hunt_p_recover";
        case InterstitialType::Cooking:
            return "dish_instant";
        case InterstitialType::HuntGameContinue:
            return "minigame_retry";
        case InterstitialType::DiaShop:
            return "dia_shop";
        default:
            return "";
    }
}

}  // namespace

VideoOffer::VideoOffer(InterstitialType placement, std::function<void()> rewarded,
                       std::function<void()> missed)
    : type(placement), onRewarded(std::move(rewarded)), onMissed(std::move(missed)) {
    listeners.on(events::rewardVideoFinished, [this] { videoFinished(); });
    listeners.on(events::interstitialDidTimeOut, [this] { videoMissed(); });
}

VideoOffer::~VideoOffer() {
    if (owed == this) owed = nullptr;
}

void VideoOffer::watch() {
    if (watching) return;
    watching = true;
    owed = this;
    AdManager::getInstance()->showRewardVideo(type);
    report("watch");
}

void VideoOffer::report(const char* label) const {
    GATracker::trackEvent(GATracker::Category::rewardVideo, actionOf(type), label, 1);
}

void VideoOffer::videoFinished() {
    watching = false;
    if (owed != this || AdManager::getInstance()->getRewardAdType() != type) return;
    owed = nullptr;
    onRewarded();
}

void VideoOffer::videoMissed() {
    if (std::exchange(watching, false) && onMissed) onMissed();
}

}  // namespace dov
