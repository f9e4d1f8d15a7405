/*
 * Stores the player's tutorial step and does what certain steps bring with them. finishTutorial()
 * writes the step, then runs the extras of the opening story or the restaurant goal in the same
 * transaction, and reports the step after the commit. Apart from that, each unlock explanation has
 * a yes-or-no setting under its own key.
 */
#include "game/progress/TutorialManager.h"

#include "engine/base/Format.h"
#include "engine/io/Settings.h"
#include "game/app/AppsFlyerUtils.h"
#include "game/app/GATracker.h"
#include "game/core/FoodManager.h"
#include "game/core/UserData.h"
#include "game/dog/DogAutoBonusManager.h"
#include "game/dog/FeverManager.h"
#include "game/event/VegeBonusManager.h"
#include "game/progress/AchievementManager.h"

namespace dov {

int TutorialManager::getCurrentTutorialStatus() { return UserData::getInstance()->getTutorialStatus(); }

bool TutorialManager::finishTutorial(int step) {
    return transaction([&] {
        // Written without a comparison, so a lower step would move the player back; catchUpTo()
        // only goes forward. It has to come before validateTutorialFinish(), which reads the
        // status.
        UserData::getInstance()->setTutorialStatus(step);
        if (step == openingStory) finishAllTutorial();
        if (step == restaurantGoal) validateTutorialFinish();
        afterCommit([=] {
            const std::string name = format("tutorial_%d", step);
            GATracker::trackEvent(GATracker::Category::clearTutorial, name, name, 1);
        });
    });
}

void TutorialManager::catchUpTo(int step) {
    if (getCurrentTutorialStatus() < step) finishTutorial(step);
}

bool TutorialManager::finishAllTutorial() {
    return transaction([] {
        VegeBonusManager::setNextVegeTime();
        FeverManager::getInstance()->setNextTime();
        DogAutoBonusManager::getInstance()->setBonusFull();
        UserData::getInstance()->setHuntPoint(UserData::maxHuntPoint);
        afterCommit(AppsFlyerUtils::trackTutorialCompletion);
    });
}

std::string TutorialManager::explanationKey(int id) { return format("unlock_tutorial_%d", id); }

// The fallback is the answer for an id whose setting was never stored.
bool TutorialManager::shouldShowUnlockTutorial(int id, bool fallback) {
    return settings().getBool(explanationKey(id), fallback);
}

void TutorialManager::setUnlockTutorial(int id, bool isToCome) {
    settings().set(explanationKey(id), isToCome);
}

void TutorialManager::validateHuntPoint() {
    constexpr int firstMeat = 1;
    UserData& player = *UserData::getInstance();
    // The point is given only up to startingADish, and only to a player with no hunt points and,
    // as checked next, none of food 1.
    if (getCurrentTutorialStatus() > startingADish || player.getHuntPoint() > 0) return;
    if (FoodManager::getInstance()->getFood(firstMeat)->getOwnNum() == 0) player.increaseHuntPoint(1, true);
}

void TutorialManager::validateTutorialFinish() {
    UserData& player = *UserData::getInstance();
    if (!isFirstTutorial()) {
        // Older versions could lose a step, and then no later one was ever completed.
        const AchievementData* const dishes =
            AchievementManager::getInstance()->getAchievementData("cooking_count");
        if (dishes && dishes->getCurrentCount() > 0) catchUpTo(firstDishCollected);
        if (player.getMainMissionId() > 1) catchUpTo(firstOrderCleared);
    }
    // When finishTutorial(restaurantGoal) leads here, the status is already that step, so a last
    // unlocked id of 1 becomes 2. Other ids stay, which makes repeated calls harmless.
    if (getCurrentTutorialStatus() >= restaurantGoal && player.getLastUnlockedId() == 1)
        player.setLastUnlockedId(2);
}

}  // namespace dov
