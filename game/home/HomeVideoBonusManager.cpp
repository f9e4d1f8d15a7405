/*
 * Times the sparrow's offers, limits them per day and pays out the reward. initData() draws the
 * pause and listens to the second tick until the pause is over, then announces the sparrow once.
 * canGetBonus() combines the pause, the daily limit and the availability of a video, with the past
 * offers read from VideoRewardHistory.
 */
#include "game/home/HomeVideoBonusManager.h"

#include <algorithm>
#include <climits>

#include "game/core/Events.h"
#include "game/core/OtherParameter.h"
#include "game/core/RandManager.h"
#include "game/core/TimeManager.h"
#include "game/core/UserData.h"
#include "game/dog/Events.h"
#include "game/dog/FeverManager.h"
#include "game/home/Events.h"
#include "game/home/VideoRewardHistory.h"
#include "game/progress/AchievementManager.h"
#include "game/services/AdManager.h"

namespace dov {
namespace {

constexpr const char* historyKey = "home_bird_bonus";

}  // namespace

void HomeVideoBonusManager::initData() {
    const AdManager& ads = *AdManager::getInstance();
    const float noise = ads.getHomeBirdNoiseSec();
    // The sum is clamped as a double because converting a value outside the range of int is
    // undefined. With 600 seconds and a noise of 60, the pause lies between 540 and 660.
    bonusTermSec = static_cast<int>(std::clamp<double>(
        static_cast<double>(ads.getHomeBirdNextSec()) + RandManager::getInstance()->generate(-noise, noise),
        INT_MIN, INT_MAX));
    secTickListener = events::secTick.listen([this] {
        if (!didPastTerm()) return;
        // Without this the event would be sent again on the next ticks.
        secTickListener.stop();
        events::birdBonusBecomeActive.send();
    });
}

bool HomeVideoBonusManager::canGetBonus() {
    constexpr int day = 86400;
    AdManager& ads = *AdManager::getInstance();
    return didPastTerm() && VideoRewardHistory::didPastLimit(historyKey, day, ads.getHomeBirdMaxCount()) &&
           ads.canShowRewardVideo();
}

bool HomeVideoBonusManager::didPastTerm() const {
    const int64_t last = VideoRewardHistory::getLastShownTime(historyKey);
    // An unreadable history doesn't block here; in canGetBonus() the daily limit then decides, and
    // it counts a read error as limit reached.
    if (last == VideoRewardHistory::unreadable) return true;
    const int64_t elapsed = gameTime() - last;
    // The last offer lies in the future, so the clock was turned back. Deleting such entries lets
    // a later call measure from an older offer, or from 0 if none is left.
    if (elapsed < 0) VideoRewardHistory::validateHistory(historyKey);
    return elapsed >= bonusTermSec;
}

bool HomeVideoBonusManager::saveBonusHistory() { return VideoRewardHistory::insertHistory(historyKey); }

BonusBase::BonusData HomeVideoBonusManager::getBonusDataRandomly() {
    const OtherParameter& balance = *OtherParameter::getInstance();
    const int forDia = balance.getSparrowBonusDiaPer();
    const int roll = RandManager::getInstance()->generate(0, forDia + balance.getSparrowBonusFeverPer());
    const bool isBoneOfUse = !FeverManager::getInstance()->isFeverTimePast();  // the chef keeps only one
    // With weights of 70 for dia and 30 for the bone, a roll of 69 gives dia and 70 the bone. When
    // a bone is of no use, its share of the rolls gives dia too.
    return roll >= forDia && isBoneOfUse ? BonusData{goldenBone, 0, 0}
                                         : BonusData{dia, balance.getSparrowBonusDiaNum(), 0};
}

std::optional<BonusBase::BonusData> HomeVideoBonusManager::acquireBonus() {
    const BonusData reward = getBonusDataRandomly();
    const bool isStored = transaction([&] {
        if (reward.itemId == goldenBone) {
            FeverManager::getInstance()->enableFever();
            // Sent only after the save, so listeners don't react to a fever that was not stored.
            afterCommit([] { events::feverEnabled.send(); });
        } else {
            UserData::getInstance()->increaseDia(reward.num, true);
        }
        AchievementManager::count("bird_bonus_count");
    });
    return isStored ? std::optional(reward) : std::nullopt;
}

}  // namespace dov
