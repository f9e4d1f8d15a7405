/*
 * Decides from counters and frequencies in the save when a full-screen ad is due, and hands
 * loading and showing to AdmobMediation. The answers come back as events, so initData has to
 * register its handlers before they arrive. A rewarded interstitial goes through loadRewardVideo,
 * didLoad and show while the player waits; the separate reward video goes through showRewardVideo
 * and didEndRewardVideo. Music is paused before either kind is shown, and the closing or failure
 * event starts it again.
 */
#include "game/services/AdManager.h"

#include <algorithm>

#include "engine/app/Clock.h"
#include "engine/base/Format.h"
#include "engine/io/PropertyList.h"
#include "engine/io/Settings.h"
#include "engine/scene/Director.h"
#include "game/app/Events.h"
#include "game/app/LocalizedString.h"
#include "game/app/Messages.h"
#include "game/app/SoundManager.h"
#include "game/core/Events.h"
#include "game/core/TimeData.h"
#include "game/core/TimeManager.h"
#include "game/progress/TutorialManager.h"
#include "game/services/AdmobMediation.h"
#include "game/services/Downloads.h"
#include "game/services/Events.h"

namespace dov {
namespace {

constexpr const char* videoSwitch = "DefaultKeyCanShowVideoRewardAds";

// Both isRewardVideoAd and reloadRewardedAds read this list, so a new rewarded placement has to be
// added here to be loaded on demand.
constexpr InterstitialType rewarded[] = {InterstitialType::HomeBird, InterstitialType::Cooking,
                                         InterstitialType::HuntGameContinue,
                                         InterstitialType::HuntPointRecover, InterstitialType::DiaShop};

/// The ad network's id for one of the places that show ads.
std::string unitId(InterstitialType placement) {
    return format("pub-7265010943311876/%010d", static_cast<int>(placement));
}

AdmobMediation& network() { return *AdmobMediation::getInstance(); }

}  // namespace

void AdManager::initData() {
    listeners.on(events::interstitialDidDismiss, [](int placement) {
        SoundManager::resumeBGM();
        // An ordinary ad is loaded anew once it was closed, so that the next occasion finds one; a
        // rewarded one is loaded when the player asks.
        if (!isRewardVideoAd(InterstitialType{placement})) network().loadInterstitial(placement);
    });
    listeners.on(events::interstitialAdIsNotActive, [] { SoundManager::resumeBGM(); });
    listeners.on(events::interstitialDidLoad,
                 [this](int placement) { didLoad(InterstitialType{placement}); });
    // Finishing only notes the reward; the music and the back key wait for the close event, which
    // reads the note.
    listeners.on(events::rewardVideoFinished, [this] { isRewardEarned = true; });
    listeners.on(events::rewardVideoClosed, [this] { didEndRewardVideo(isRewardEarned); });
    listeners.on(events::rewardVideoError, [this] {
        didEndRewardVideo(false);
        tellPlayer(LocalizedString("admanager_reward_error_title", "通信エラー"),
                   LocalizedString("admanager_reward_error_body",
                                   "通信状況を確認して、\nしばらく時間をおいてから\nリトライしてください。"));
    });
}

/// Counts an occasion for an ad. The ad is due if the count before it is a multiple of `…_freq`.
bool AdManager::isDue(const std::string& occasion) {
    constexpr int highest = 999;
    const int count = getValueForKey(occasion + "_counter");
    const int64_t frequency = getValueForKey(occasion + "_freq");
    // The count runs from 0 to 1000 and starts again. With a frequency of 3, the counts 0, 3 and 6
    // are due, so the first, fourth and seventh occasions show an ad.
    setValueForKey(occasion + "_counter", count > highest ? 0 : count + 1);
    // A frequency of 0 can't divide; then just the count 0 is due, once in 1001 occasions.
    return frequency == 0 ? count == 0 : count % frequency == 0;
}

bool AdManager::takeFlag(Flag flag) {
    const bool wasOn = (flags & flag) != 0;
    // The flag is cleared whether or not an ad follows, so one setting serves one question.
    modifyBitFlag(false, flag);
    return wasOn;
}

bool AdManager::shouldShowLaunchAd() { return TutorialManager::didFinishTutorial() && isDue("launch"); }

bool AdManager::shouldShowBackgroundResumeAd() {
    const bool wasOn = takeFlag(backgroundResume);
    // Set again at once, so disableBackgroundResumeAdTemp suppresses a single return. That return
    // isn't counted either, as isDue isn't reached.
    modifyBitFlag(true, backgroundResume);
    return wasOn && isDue("background_resume");
}

bool AdManager::shouldHuntPointRunoutAdShow() {
    const bool isAdDue = isDue("huntpoint_used");  // always called, because it counts
    return takeFlag(huntPointRunout) && isAdDue;
}

bool AdManager::shouldShowArenaFinishAd() { return takeFlag(arenaFinish) && isDue("arena_finish"); }

bool AdManager::shouldShowArenaRetryAd() { return isDue("arena_retry"); }

void AdManager::initInterstitial(InterstitialType placement) {
    constexpr int64_t timeout = 6'000'000;  // microseconds; a later ad would interrupt the player
    // Set before the network hears of the placement, so that didLoad finds the deadline when the
    // ad arrives.
    if (placement == InterstitialType::LaunchApp) launchAdDeadline = deviceClock::uptime() + timeout;
    network().initInterstitial(unitId(placement), static_cast<int>(placement));
}

void AdManager::loadInterstitial(InterstitialType placement) {
    if (isRewardVideoAd(placement) && !isEnableVideoRewardAds()) return;
    network().loadInterstitial(static_cast<int>(placement));
}

bool AdManager::canShowInterstitial(InterstitialType placement) {
    if (isRewardVideoAd(placement)) return isEnableVideoRewardAds();
    return network().canShowInterstitial(static_cast<int>(placement));
}

void AdManager::showInterstitial(InterstitialType placement) {
    if (isRewardVideoAd(placement)) {
        loadRewardVideo(placement);
    } else if (canShowInterstitial(placement)) {
        show(placement);
    }
}

void AdManager::show(InterstitialType placement) {
    SoundManager::pauseBGM();
    disableBackgroundResumeAdTemp();
    network().showInterstitial(static_cast<int>(placement));
}

void AdManager::didLoad(InterstitialType placement) {
    if (placement == InterstitialType::LaunchApp && deviceClock::uptime() <= launchAdDeadline) {
        launchAdDeadline = 0;  // launch ads that load later don't open by themselves
        showInterstitial(placement);
        return;
    }
    // Loads that the player isn't waiting for stop here, including those whose wait was cancelled
    // or timed out, because cancelling empties pendingReward.
    if (pendingReward == InterstitialType{} || placement != pendingReward) return;
    tickListener.stop();
    events::hideHud.send();
    // pendingReward stays set during the pause and is emptied just before show, so the ad opens
    // once. Until then cancelRewardVideoLoading can stop it by the timer's name.
    timers.once("show_reward", 0.2, [this] { show(std::exchange(pendingReward, {})); });
}

bool AdManager::isRewardVideoAd(InterstitialType placement) {
    return std::find(std::begin(rewarded), std::end(rewarded), placement) != std::end(rewarded);
}

bool AdManager::isEnableVideoRewardAds() { return settings().getBool(videoSwitch, true); }

void AdManager::toggleVideoRewardAds(bool isOn) { settings().set(videoSwitch, isOn); }

void AdManager::validateRewardAdFlag() {
    if (!isEnableVideoRewardAds()) toggleVideoRewardAds(true);
}

void AdManager::loadRewardVideo() { network().loadRewardVideo(); }

bool AdManager::canShowRewardVideo() { return isEnableVideoRewardAds() && network().canShowRewardVideo(); }

void AdManager::showRewardVideo(InterstitialType offer) {
    rewardAdType = offer;
    // Cleared before the video starts; a reward left from the previous one would make a video
    // closed early count as rewarded.
    isRewardEarned = false;
    SoundManager::pauseBGM();
    backKey.hold();
    disableBackgroundResumeAdTemp();
    network().showRewardVideo();
}

void AdManager::didEndRewardVideo(bool isRewarded) {
    backKey.release();
    SoundManager::resumeBGM();
    // Reports that nothing was earned, with the same event as a timed-out load.
    if (!isRewarded) events::interstitialDidTimeOut.send();
}

bool AdManager::canOfferVideo(int64_t lastTime, int interval) {
    // The interval has to be exceeded: with 1800 seconds and a last video at 10000, 11800 is still
    // too early and 11801 is enough.
    return canShowRewardVideo() && gameTime() - lastTime > interval;
}

bool AdManager::canShowHuntpointRecoverAd() {
    return canOfferVideo(TimeData::getInstance()->getLastHuntPointRecoverVideo(),
                         getHuntpointRecoverTermSec());
}

bool AdManager::canShowHuntGameRetryAd() {
    return canOfferVideo(TimeData::getInstance()->getLastHuntGameRetryVideo(), getHuntGameRetryInterval());
}

bool AdManager::canShowDiaShopAd() {
    return canOfferVideo(TimeData::getInstance()->getLastDiaShopAdShown(), getDiashopRewardAdNextSec());
}

void AdManager::loadRewardVideo(InterstitialType placement) {
    events::showHud.send();
    // pendingReward and the tick count are ready before the request, so didLoad recognises the
    // answer and the wait gets its full length.
    pendingReward = placement;
    ticks = 0;
    tickListener = events::secTick.listen([this] { checkRewardTimeout(); });
    loadInterstitial(placement);
}

void AdManager::checkRewardTimeout() {
    constexpr int longestWait = 10;
    if (++ticks >= longestWait) cancelRewardVideoLoading();
}

void AdManager::cancelRewardVideoLoading() {
    tickListener.stop();
    // Needed if the ad has loaded and its pause of 0.2 seconds is running; otherwise it would open
    // after the wait was called off.
    timers.cancel("show_reward");
    pendingReward = {};
    events::hideHud.send();
    events::interstitialDidTimeOut.send();
    director().post([] {
        tellPlayer(LocalizedString("ad_manager_reward_timeout_title", "エラー"),
                   LocalizedString("ad_manager_reward_timeout_body",
                                   "通信エラーわん。\n電波状況を確認して\nお試しを、わん。"));
    });
}

void AdManager::reloadRewardedAds(InterstitialType except) {
    for (const InterstitialType placement : rewarded)
        if (placement != except) loadInterstitial(placement);
}

void AdManager::loadAdDataFromServer() {
    downloads::getObject("ads/android_jp.json", [](const Property& parameters) {
        // The answer can arrive after the manager is gone, and is then dropped.
        if (!exists()) return;
        transaction([&] {
            for (const char* key :
                 {"launch_freq", "background_resume_freq", "huntpoint_used_freq",
                  "huntpoint_recover_term_sec", "cooking_shortcut_enable_sec", "cooking_shortcut_enable_freq",
                  "home_bird_next_sec", "home_bird_max_count", "home_bird_noise_sec",
                  "hunt_game_retry_interval_sec", "diashop_reward_ad_dia_num", "arena_finish_freq",
                  "diashop_reward_ad_next_sec", "arena_retry_freq"})
                getInstance()->updateData(key, parameters);
        });
    });
}

void AdManager::updateData(const std::string& key, const Property& parameters) {
    const int lowest = key == "diashop_reward_ad_dia_num" ? 0 : least;  // a reward is never negative
    // JSON numbers arrive as doubles; for another type the pointer is null and the stored value
    // stays.
    const double* const number = std::get_if<double>(&parameters[key].value);
    // The range is checked before the cast, because converting a double that doesn't fit an
    // int64_t is undefined. Fractions are cut off: 2.9 is stored as 2.
    if (number && *number >= lowest && *number <= most) setValueForKey(key, static_cast<int64_t>(*number));
}

void AdManager::migration() {
    transaction([this] {
        setLaunchFreq(3);
        setLaunchCounter(0);
        setHuntpointUsedFreq(2);
        setHuntpointUsedCounter(0);
        setHuntpointRecoverTermSec(21600);
        setCookingShortcutEnableSec(1200);
        setCookingShortcutEnableFreq(30);
        setHomeBirdNextSec(1800);
        setHomeBirdMaxCount(5);
        setHomeBirdNoiseSec(180);
        setBackgroundResumeFreq(3);
    });
}

void AdManager::changeHuntpointRecoverAdForDebug(bool isAvailable) {
    // To make the offer available, the last video is moved 1000 seconds beyond the interval; with
    // 21600 it lies 22600 seconds back. The present time instead starts the full wait.
    TimeData::getInstance()->setLastHuntPointRecoverVideo(
        isAvailable ? gameTime() - getHuntpointRecoverTermSec() - 1000 : gameTime());
}

void AdManager::enableDiaShopAdForDebug() {
    TimeData::getInstance()->setLastDiaShopAdShown(gameTime() - getDiashopRewardAdNextSec() - 60);
}

}  // namespace dov
