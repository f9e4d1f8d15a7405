#include "game/event/screens/traders/CardboardForFoodExchange.h"

#include "engine/scene/Director.h"
#include "game/app/LocalizedString.h"
#include "game/app/SoundManager.h"
#include "game/core/FoodManager.h"
#include "game/event/Events.h"
#include "game/event/screens/VegetableGetPopup.h"
#include "game/home/screens/HomeStorehouseOverflowPopup.h"
#include "game/home/screens/visitors/Cardboard.h"
#include "game/restaurant/StorehouseManager.h"

namespace dov {
namespace {

constexpr auto fish = FoodExchangeManagerBase::Fish;

void showOneByOne(const std::string& title, FoodExchangeManagerBase::FoodList foods) {
    if (foods.empty()) return;
    const auto [foodId, count] = foods.back();
    foods.pop_back();
    const std::string body =
        format(LocalizedString("home_scene_retrun_food_get_popup_message", "%sを\n%d個手に入れた！"),
               FoodManager::getInstance()->getFood(foodId)->getName(), count);
    VegetableGetPopup::create(foodId, title, body)->show([=] { showOneByOne(title, foods); });
}

}  // namespace

bool CardboardForFoodExchange::init(Type kind) {
    type = kind;
    return type == fish ? SACBase::init("animation/sac/bascket_fish.sam", "json/swf/basket_barter_fish.json")
                        : SACBase::init("animation/sac/bascket.sam", "json/swf/basket_barter_vegetable.json");
}

void CardboardForFoodExchange::onTouchEnded(const Touch&) {
    if (!isTapped || !canTap || director().isInTransition()) return;
    if (StorehouseManager::isOverflow()) return HomeStorehouseOverflowPopup::show();
    SoundManager::playSE("sounds/6_se_select.mp3");
    canTap = false;
    open();
}

void CardboardForFoodExchange::open() {
    Cardboard::burst(*this);
    (type == fish ? events::cardboardForFishExchangeOpen : events::cardboardForFoodExchangeOpen).send();
}

void CardboardForFoodExchange::getReturnFoods(Type kind) {
    showOneByOne(kind == fish
                     ? LocalizedString("home_scene_retrun_fish_get_popup_title", "あまちゃんのお届け物")
                     : LocalizedString("home_scene_retrun_food_get_popup_title", "ベジまごのお届け物"),
                 FoodExchangeManagerBase::of(kind).getReturnFood());
}

}  // namespace dov
