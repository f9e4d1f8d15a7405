#pragma once

#include "engine/base/Instance.h"
#include "game/core/save/SavedValues.h"

namespace dov {

/// Times that the game stores, in seconds since 1970, or 0 if not set yet.
class TimeData : public Instance<TimeData>, public SQLiteBase {
  public:
    TimeData() : SQLiteBase("timedata") {}
    void initData() {}

    /// When the next hunt point started to refill.
    SAVED_TIME(HuntPointUsedTime, "huntpoint_used")
    SAVED_TIME(NextMorningBonus, "next_morning_bonus")
    SAVED_TIME(NextDogBonus, "next_dog_bonus")
    SAVED_TIME(LastHuntPointRecoverVideo, "last_huntpoint_recover_video")
    SAVED_TIME(LastLoginTimeForAchievement, "last_login_time_for_achievement")
    SAVED_TIME(LastLaunchTime, "last_launch_time")
    SAVED_TIME(LastBackgroundTime, "last_background_time")
    SAVED_TIME(LastBackgroundTimeForAutoDog, "last_background_time_for_auto_dog")
    SAVED_TIME(LastBackupTime, "last_backup_time")
    SAVED_TIME(NextFeverTime, "next_fever_time")
    SAVED_TIME(NextVegeBonusTime, "next_vegebonus_time")
    SAVED_TIME(NextShareBonusTime, "next_share_bonus_time")
    SAVED_TIME(LastHuntGameRetryVideo, "last_hunt_game_retry_video")
    /// The time at the last check of the clock. If the clock is much earlier than this, it was turned back.
    SAVED_TIME(LocalTimeLog, "local_time_log")
    SAVED_TIME(LastDiaShopAdShown, "last_dia_shop_ad_shown")
    SAVED_TIME(LastHunterGuildBonusGet, "last_hunter_guild_bonus_get")
    SAVED_TIME(NextLoginBonus, "next_login_bonus")
    /// Seconds by which the game's clock is ahead of the device's.
    SAVED_TIME(LocalAndServerTimeDiff, "local_and_server_time_diff")
    SAVED_TIME(UfoRedcowLastGet, "ufo_redcow_last_get")
    SAVED_TIME(BeginnerPackExpireTime, "beginner_pack_expire_time")

    /// Devices correct their clocks by small amounts, so stored times may be this many seconds in the future.
    static constexpr int clockTolerance = 300;
    /// Restarts the waits that would last longer than they can. They began while the phone's date was wrong,
    /// and would last until that date. TimeData.cpp lists all waits.
    bool limitWaits();
    /// Stores when the game went to the background.
    bool enterBackground();
};

}  // namespace dov
