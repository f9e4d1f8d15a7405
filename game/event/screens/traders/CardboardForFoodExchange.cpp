/*
 * Runs a trader's basket in two steps: a tap bursts it and sends that trader's event, and
 * `getReturnFoods` later takes the foods from the manager and announces them. The trader's type
 * selects the looks, the event and the manager.
 */
#include "game/event/screens/traders/CardboardForFoodExchange.h"

#include "engine/scene/Director.h"
#include "game/app/LocalizedString.h"
#include "game/app/SoundManager.h"
#include "game/core/FoodManager.h"
#include "game/event/screens/VegetableGetPopup.h"
#include "game/event/screens/traders/FoodTrader.h"
#include "game/home/screens/HomeStorehouseOverflowPopup.h"
#include "game/home/screens/visitors/Cardboard.h"
#include "game/restaurant/StorehouseManager.h"

namespace dov {
namespace {

void showOneByOne(const std::string& title, FoodExchangeManagerBase::FoodList foods) {
    if (foods.empty()) return;
    // Copied, not referenced, because `pop_back` destroys the element.
    const auto [foodId, count] = foods.back();
    foods.pop_back();
    const std::string body =
        format(LocalizedString("home_scene_retrun_food_get_popup_message", "%sを\n%d個手に入れた！"),
               FoodManager::getInstance()->getFood(foodId)->getName(), count);
    // Captures copies, since the locals are gone by the time the popup calls back. Each round
    // passes on a list shorter by one: with two foods the second is shown, then the first, then
    // the empty list ends the chain.
    VegetableGetPopup::create(foodId, title, body)->show([=] { showOneByOne(title, foods); });
}

}  // namespace

bool CardboardForFoodExchange::init(Type kind) {
    type = kind;
    const FoodTrader trader = FoodTrader::of(type);
    return SACBase::init(trader.basket, trader.basketPlaces);
}

void CardboardForFoodExchange::onTouchEnded(const Touch&) {
    if (!isTapped || !canTap || director().isInTransition()) return;
    // Checked before `canTap` is cleared, so the basket can be tapped again once there is room.
    if (StorehouseManager::isOverflow()) return HomeStorehouseOverflowPopup::show();
    SoundManager::playSE("sounds/6_se_select.mp3");
    // Keeps a second tap from sending the event again.
    canTap = false;
    open();
}

void CardboardForFoodExchange::open() {
    Cardboard::burst(*this);
    FoodTrader::of(type).basketOpened->send();
}

void CardboardForFoodExchange::getReturnFoods(Type kind) {
    const FoodTrader trader = FoodTrader::of(kind);
    showOneByOne(trader.basketTitle, trader.manager->getReturnFood());
}

}  // namespace dov
