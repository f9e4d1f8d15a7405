/*
 * Keeps a dish on a stove as a row of the cooking table, found by slot, genre and dish id.
 * startCooking inserts the row, quickComplete moves its finish time to now, and cleanUp deletes it
 * and gives out the reward. The getters for time and the ad flag query the row at each call.
 */
#include "game/restaurant/Cooking.h"

#include <algorithm>
#include <cmath>

#include "game/core/CostumeManager.h"
#include "game/core/Foods.h"
#include "game/core/RandManager.h"
#include "game/core/TimeManager.h"
#include "game/core/UserData.h"
#include "game/progress/AchievementManager.h"
#include "game/progress/TutorialManager.h"
#include "game/restaurant/Events.h"
#include "game/services/AdManager.h"

namespace dov {
namespace {

const std::string ofThisDish = " where slot_id=? and genre_id=? and type_id=?";

}  // namespace

bool Cooking::init(Foods& food, int slot) {
    dish = &food;
    slotId = slot;
    return true;
}

CookingGenre Cooking::getGenreId() const { return CookingGenre{dish->getGenreId()}; }

int64_t Cooking::getLeftTime() const { return getFinishCookingTime() - gameTime(); }

// The column goes into the statement as text, so an expression works too: cleanUp passes count(*)
// to see whether the row still exists.
int64_t Cooking::stored(const std::string& column) const {
    return value<int64_t>(0, "select " + column + " from cooking" + ofThisDish, slotId, dish->getGenreId(),
                          dish->getId());
}

template <class... Values>
bool Cooking::change(const std::string& statement, const Values&... values) {
    // The statement's own values come first, because its placeholders stand before those of the
    // appended condition.
    return write(statement + ofThisDish, values..., slotId, dish->getGenreId(), dish->getId());
}

bool Cooking::startCooking() {
    return transaction([this] {
        constexpr int everyDish = 100;
        // The draw is made once, at the start, and stored with the dish. With a frequency of 30,
        // draws below 30 allow the video.
        const bool canShortcut = RandManager::getInstance()->generate(0, everyDish) <
                                 AdManager::getInstance()->getCookingShortcutEnableFreq();
        write("insert into cooking (type_id, finish_time, slot_id, genre_id, ad_shortcut) values(?,?,?,?,?)",
              dish->getId(), gameTime() + dish->getCookingTime(), slotId, dish->getGenreId(),
              canShortcut ? 1 : 0);
        return dish->startCooking();
    });
}

bool Cooking::quickComplete() {
    // A collected dish reads a finish time of 0 and so counts as finished, which makes this return
    // false.
    return !finishedCooking() && change("update cooking set finish_time=?", gameTime());
}

bool Cooking::cleanUp() {
    bool isDoubled = false;
    const bool isStored = transaction([&] {
        // Without a row the dish was already collected. Leaving here pays nothing a second time.
        if (stored("count(*)") == 0) return;
        change("delete from cooking");
        if (dish->isNew()) {
            constexpr int flyingCoins = 10;
            UserData::getInstance()->increaseCoin(dish->getCoinFirst(), flyingCoins, true);
            UserData::getInstance()->increaseExp(dish->getExpFirst());
            // Sent only after the commit, so that listeners find the coins and experience stored.
            afterCommit([id = dish->getId()] { events::getNewFood.send({id}); });
        } else {
            isDoubled = isSatisfyingCooking();
        }
        TutorialManager::catchUpTo(TutorialManager::firstDishCollected);
        AchievementManager::count("cooking_count");
        dish->increaseNum(isDoubled ? 2 : 1);
    });
    return isStored && isDoubled;
}

/// Whether the player gets two dishes instead of one: always at the first call after a few orders, then
/// rarely.
bool Cooking::isSatisfyingCooking() const {
    constexpr int firstOrder = 4;
    constexpr int chance = 20;
    constexpr int everyDish = 1000;
    UserData& player = *UserData::getInstance();
    if (player.getMainMissionId() < firstOrder) return false;
    // From order 4 on, the first call sets the flag and returns the setter's result without a
    // draw.
    if (player.getSatisfyingCookingFirstFlag() == 0) return player.setSatisfyingCookingFirstFlag(1);
    // Draws below 20 out of 1000 give a second dish; a costume bonus of 10 raises that limit to
    // 30.
    return RandManager::getInstance()->generate(0, everyDish) <
           chance + CostumeManager::getInstance()->getCurrentBonusNum(CostumeManager::secondDish);
}

int Cooking::getShortcutTimePrice() const {
    return shortcutPrice(getLeftTime(), dish->getCookingTime(), dish->getShortcutTimePrice());
}

int Cooking::shortcutPrice(int64_t leftTime, int wholeTime, int fullPrice) {
    // Cookware bought meanwhile can make the whole time shorter than the remaining time.
    const float share = std::clamp(static_cast<float>(leftTime) / static_cast<float>(wholeTime), 0.f, 1.f);
    // Rounds up: 150 of 600 seconds left at a full price of 30 gives 0.25 * 30 = 7.5, so 8. A
    // finished dish has a share of 0 and still costs 1.
    return std::max(1, static_cast<int>(std::ceil(share * static_cast<float>(fullPrice))));
}

bool Cooking::canShortcutByAd() const {
    // A collected dish reads its ad flag as 0, so it fails at the first condition.
    AdManager& ads = *AdManager::getInstance();
    return getCanAdShortCut() && ads.canShowRewardVideo() &&
           getLeftTime() < ads.getCookingShortcutEnableSec();
}

void Cooking::enableRewardAdForDebug() { change("update cooking set ad_shortcut=1"); }

}  // namespace dov
