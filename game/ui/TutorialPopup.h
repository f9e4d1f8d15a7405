#pragma once

#include "game/ui/PopupBaseLayer.h"

namespace dov {

/// The dog explains one thing of the game, with a picture: `TutorialPopup::create(TutorialPopup::traps)`.
class TutorialPopup : public Made<TutorialPopup, PopupBaseLayer> {
  public:
    enum TutorialPopupType {
        goHunting = 0,
        kindsOfHunt = 1,
        goCooking = 2,
        startADish = 3,
        finishADish = 4,
        orders = 5,
        restaurantGoal = 6,
        traps = 7,
        dogPowerups = 8,
        hunterExams = 9,
        buyAHuntItem = 10,
        chase = 11,
        dogBonus = 13,
        cookwareLevels = 14,
        trapLevels = 15,
        huntItemLevels = 16,
        hunterGuild = 17,
        extraOrders = 18,
        doubleDish = 19,
        chefExams = 20,
        worldMode = 21,
        crossoverExams = 22,
        costumeShop = 23,
        newCostumes = 24,
        backup = 25,
        backupReward = 26,
    };

    bool init(int type);

  protected:
    /// Ignores the key while the popup opens: the press may have been meant for the popup below, and most
    /// explanations appear only once.
    void backKey() override {
        if (isOpen()) closeAlert();
    }
};

}  // namespace dov
