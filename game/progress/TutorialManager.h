#pragma once

#include <string>

#include "engine/base/Instance.h"

namespace dov {

/// Which explanations the player has seen. The opening tutorial is a fixed sequence of steps; later features
/// are explained one by one, when the player first meets them.
class TutorialManager : public Instance<TutorialManager> {
  public:
    /// The steps of the opening tutorial and of the first hunts after it and, from 15 on, the single
    /// explanations.
    enum TutorialStatus {
        nothingDone = 0,
        arrivalStory = 1,
        goingHunting = 2,
        kindsOfHunt = 3,
        cookingTheMeat = 4,
        startingADish = 5,
        finishingADish = 6,
        firstDishCollected = 7,
        firstRewardClosed = 8,
        ordersExplained = 9,
        firstOrderCleared = 10,
        openingStory = 11,
        restaurantGoal = 12,
        firstFreeHunt = 13,
        firstRareEvent = 14,

        traps = 15,
        dogPowerups = 16,
        hunterExams = 17,
        chase = 18,
        secondOrder = 19,
        emptyHomeFloor = 21,
        cookwareLevels = 22,
        trapLevels = 23,
        huntItemLevels = 24,
        hunterGuild = 25,
        firstExtraOrder = 26,
        allOrdersCleared = 27,
        vegetableExchange = 28,
        doubleDish = 29,
        chefExams = 30,
        worldMode = 31,
        crossoverExams = 32,
        costumeShop = 33,
        fishExchange = 34,
        backup = 35,
        backupPopup = 36,
        diaExchange = 37,
        backupPassword = 38,

        endOfLessons  // always the last
    };

    static bool isFirstTutorial() { return getCurrentTutorialStatus() == nothingDone; }
    /// The last step that was completed.
    static int getCurrentTutorialStatus();
    /// Whether this step of the opening tutorial is due.
    static bool shouldShowTutorial(int step) { return getCurrentTutorialStatus() == step - 1; }
    /// Ads, notifications, bonuses and the like wait until the opening tutorial is finished.
    static bool didFinishTutorial() { return getCurrentTutorialStatus() > openingStory; }
    static bool finishTutorial(int step);
    /// For a step that later ones depend on: completes it even if an earlier step was never stored.
    static void catchUpTo(int step);
    /// Starts the bonus timers, adds the dog's first finds and refills the hunt points.
    static bool finishAllTutorial();

    /// Whether a feature still has to be explained. Until `setUnlockTutorial` is called for it, the answer is
    /// `fallback`: false for the lessons that wait for a goal, true for all others.
    static bool shouldShowUnlockTutorial(int id, bool fallback);
    static void setUnlockTutorial(int id, bool isToCome);
    /// Whether the lesson is due only after a restaurant goal has switched it on.
    static bool waitsForGoal(int id) { return id >= cookwareLevels && id <= huntItemLevels; }
    /// The setting that `setUnlockTutorial` stores.
    static std::string explanationKey(int id);

    /// Gives the player a hunt point if they have none and still need meat for the first dish.
    static void validateHuntPoint();
    /// Repairs saves in which a step was lost: a player who has collected a dish or served an order has also
    /// completed that step. Also confirms restaurant goal 2 once it was explained.
    static void validateTutorialFinish();

    /// Starts a new save with about what a player has after the opening tutorial, but completes none of its
    /// steps. Defined only in the debug tools' library.
    static void doTutorialForDebug();
};

}  // namespace dov
