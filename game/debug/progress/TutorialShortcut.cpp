/*
 * Puts a save into the state after the tutorial without playing it. doTutorialForDebug resets the
 * database, then runs the tutorial's actions through the game's own managers: trap, purchase,
 * hunt, cooking and serving. Diamonds, vegetables and the final progress values follow.
 */
#include "engine/base/Log.h"
#include "game/core/FoodManager.h"
#include "game/core/UserData.h"
#include "game/debug/frame/DebugKit.h"
#include "game/hunt/HuntEventManager.h"
#include "game/progress/TutorialManager.h"
#include "game/restaurant/Cooking.h"
#include "game/restaurant/StoveManager.h"
#include "game/shop/ShopManager.h"
#include "game/trap/TrapManager.h"

namespace dov {

// The part of TutorialManager that is only built with the debug tools.

namespace {

void buyFirstHuntItem() {
    // getShopContent takes no shop type, so the type has to be chosen first.
    ShopManager::getInstance()->setShopType(ShopTypeHunt);
    ShopManager::getInstance()->getShopContent(1)->purchase();
}

void cookAndServeFirstDish() {
    UserData& player = *UserData::getInstance();
    Foods& dish = *FoodManager::getInstance()->getFood(1001);
    Stove& stove = *StoveManager::getInstance()->getEmptyStove(CookingGenre::boil, 1);
    // A failure ends only this function; the caller still runs its remaining steps. getCooking is
    // used only after a successful start.
    if (!stove.startCooking(dish)) return log::error("The tutorial's dish can't be cooked");
    // The price is read and paid before quickComplete ends the cooking.
    player.useDiamond(stove.getCooking()->getShortcutTimePrice());
    stove.getCooking()->quickComplete();
    stove.cleanUp();  // pays the reward for a dish's first cooking
    player.increaseCoin(dish.getCoinServe(), 1, true);
    player.increaseExp(dish.getExpServe());
    // The served dish leaves the stock.
    dish.increaseNum(-1);
}

}  // namespace

void TutorialManager::doTutorialForDebug() {
    // Without a reset nothing else is changed and no message appears.
    if (!UserData::resetDatabase()) return;
    ShopManager::refresh();
    transaction([] {
        TrapManager::getInstance()->installTrap(1);
        buyFirstHuntItem();
        HuntEventManager::getInstance()->getRewardHunting(1, HuntEventManager::hunting, false);
        cookAndServeFirstDish();
        UserData::getInstance()->increaseDia(50, true);
        for (const int vegetable : {501, 502, 504, 505})
            FoodManager::getInstance()->getFood(vegetable)->increaseNum(5);
        UserData::getInstance()->setLastUnlockedId(2);
        UserData::getInstance()->setTutorialStatus(nothingDone);  // cooking the first dish has changed it
    });
    debug::tell("パラメータを\nチュートリアルが終わった時の\n状態にしました", "簡易チュートリアル");
}

}  // namespace dov
