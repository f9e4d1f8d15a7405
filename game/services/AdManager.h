#pragma once

#include <string>

#include "engine/base/Instance.h"
#include "engine/event/Event.h"
#include "engine/scene/Timers.h"
#include "game/app/BackkeyManager.h"
#include "game/core/save/SavedValues.h"

namespace dov {

struct Property;

/// The places in the game that can show an ad. The five rewarded ones are offers: the player chooses to watch
/// a video and gets something for it.
enum class InterstitialType {
    HomeBird = 1,  // rewarded
    HomeMole = 2,
    HuntPointRecover = 3,  // rewarded
    HuntPointUsed = 4,
    Cooking = 5,  // rewarded
    LaunchApp = 6,
    HuntGameContinue = 7,  // rewarded
    BackgroundResume = 8,
    DiaShop = 9,  // rewarded
    ArenaFinish = 10,
    ArenaRetry = 11,
    Spare = 12,
};

/// Decides when the game shows a full-screen ad, and runs rewarded videos. The frequencies are stored in the
/// save; the operators can change them.
class AdManager : public Instance<AdManager>, public SQLiteBase {
  public:
    AdManager() : SQLiteBase("ads_data") {}
    void initData();

    // `…Counter` counts the occasions for an ad, up to 1000 and then from 0 again. An ad is due when the
    // count is a multiple of `…Freq`.
    SAVED_VALUE(LaunchFreq, "launch_freq", 0, least, most)
    SAVED_VALUE(BackgroundResumeFreq, "background_resume_freq", 0, least, most)
    SAVED_VALUE(LaunchCounter, "launch_counter", 0, least, most)
    SAVED_VALUE(BackgroundResumeCounter, "background_resume_counter", 0, least, most)
    SAVED_VALUE(HuntpointUsedFreq, "huntpoint_used_freq", 0, least, most)
    SAVED_VALUE(HuntpointUsedCounter, "huntpoint_used_counter", 0, least, most)
    SAVED_VALUE(ArenaFinishFreq, "arena_finish_freq", 0, least, most)
    SAVED_VALUE(ArenaFinishCounter, "arena_finish_counter", 0, least, most)
    SAVED_VALUE(ArenaRetryFreq, "arena_retry_freq", 0, least, most)
    SAVED_VALUE(ArenaRetryCounter, "arena_retry_counter", 0, least, most)
    // Seconds that have to pass between two videos of an offer.
    SAVED_VALUE(HuntpointRecoverTermSec, "huntpoint_recover_term_sec", 0, least, most)
    SAVED_VALUE(HuntGameRetryInterval, "hunt_game_retry_interval_sec", 0, least, most)
    SAVED_VALUE(DiashopRewardAdNextSec, "diashop_reward_ad_next_sec", 0, least, most)
    /// The dia that the player gets for a video in the dia shop.
    SAVED_VALUE(DiashopRewardAdDiaNum, "diashop_reward_ad_dia_num", 0, 0, most)
    /// A video can finish a dish only while fewer seconds than this remain.
    SAVED_VALUE(CookingShortcutEnableSec, "cooking_shortcut_enable_sec", 0, least, most)
    /// Roughly the percentage of dishes that a video can finish; chance decides when a dish is started.
    SAVED_VALUE(CookingShortcutEnableFreq, "cooking_shortcut_enable_freq", 0, least, most)
    // The bird, a visitor of the home: the seconds between its offers of a video, their random variation, and
    // the limit of offers per day.
    SAVED_VALUE(HomeBirdNextSec, "home_bird_next_sec", 0, least, most)
    SAVED_VALUE(HomeBirdNoiseSec, "home_bird_noise_sec", 0, least, most)
    SAVED_VALUE(HomeBirdMaxCount, "home_bird_max_count", 0, least, most)

    // Whether an ad is due. Call these functions only once per occasion, because they count it.
    bool shouldShowLaunchAd();
    bool shouldShowBackgroundResumeAd();
    /// Skips the ad at the next return to the game: the player just saw one, or the game opened another app.
    void disableBackgroundResumeAdTemp() { modifyBitFlag(false, backgroundResume); }
    bool shouldHuntPointRunoutAdShow();
    void setHuntPointRunoutAdFlag(bool isOn) { modifyBitFlag(isOn, huntPointRunout); }
    bool shouldShowArenaFinishAd();
    void setArenaFinishAdFlag(bool isOn) { modifyBitFlag(isOn, arenaFinish); }
    bool shouldShowArenaRetryAd();
    void modifyBitFlag(bool isOn, int mask) { flags = isOn ? flags | mask : flags & ~mask; }

    // Full-screen ads
    void initInterstitial(InterstitialType placement);
    void loadInterstitial(InterstitialType placement);
    bool canShowInterstitial(InterstitialType placement);
    /// Shows the ad if one is loaded. A rewarded ad is loaded first, while the player waits.
    void showInterstitial(InterstitialType placement);
    /// Shows the ad without checking that one is loaded.
    void show(InterstitialType placement);

    // Rewarded videos. An offer starts one with its own placement, and gives the reward when
    // events::rewardVideoFinished arrives and getRewardAdType() returns that placement.
    static bool isRewardVideoAd(InterstitialType placement);
    static bool isEnableVideoRewardAds();
    static void toggleVideoRewardAds(bool isOn);
    /// Switches rewarded videos on again; called at every start.
    static void validateRewardAdFlag();
    void loadRewardVideo();
    bool canShowRewardVideo();
    void showRewardVideo(InterstitialType offer);
    InterstitialType getRewardAdType() const { return rewardAdType; }
    void setRewardAdType(InterstitialType offer) { rewardAdType = offer; }
    bool canShowHuntpointRecoverAd();
    bool canShowHuntGameRetryAd();
    bool canShowDiaShopAd();

    // Rewarded ads of another kind, which are loaded on demand while the player waits. Only the debug menu
    // shows them.
    void loadRewardVideo(InterstitialType placement);
    void cancelRewardVideoLoading();
    void checkRewardTimeout();
    void reloadRewardedAds(InterstitialType except);

    void loadAdDataFromServer();
    /// Stores the operators' value for a key, if there is a valid one.
    void updateData(const std::string& key, const Property& parameters);
    /// Sets default values. The game itself never calls it.
    void migration();

    void changeHuntpointRecoverAdForDebug(bool isAvailable);
    void enableDiaShopAdForDebug();
    int getValueForKeyDebug(const std::string& key) const { return getValueForKey(key); }

  private:
    enum Flag { huntPointRunout = 2, backgroundResume = 4, arenaFinish = 8 };

    bool isDue(const std::string& occasion);
    bool takeFlag(Flag flag);
    bool canOfferVideo(int64_t lastTime, int interval);
    void didLoad(InterstitialType placement);
    void didEndRewardVideo(bool isRewarded);

    int flags = backgroundResume;
    InterstitialType rewardAdType{};
    bool isRewardEarned = false;
    BackkeyLock backKey;
    int64_t launchAdDeadline = 0;  // as deviceClock::uptime

    InterstitialType pendingReward{};
    int ticks = 0;
    Listener tickListener;
    Timers timers;
    Listeners listeners;
};

}  // namespace dov
