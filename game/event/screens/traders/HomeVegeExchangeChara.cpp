/*
 * Hands HomeExchangeChara what is special about the vegetable trader; taps, time check and exit
 * are handled there.
 */
#include "game/event/screens/traders/HomeVegeExchangeChara.h"

#include "game/event/Events.h"
#include "game/event/FoodExchangeManager.h"
#include "game/event/screens/traders/FoodExchangePopup.h"
#include "game/ui/Routes.h"

namespace dov {

// The type given to FoodExchangePopup must belong to the same trader as the visit and the event,
// here Food and FoodExchangeManager.
bool HomeVegeExchangeChara::init() {
    return HomeExchangeChara::init(
        {.animation = "animation/sac/character_main_98.sam",
         .places = "json/swf/character_98.json",
         .visit = FoodExchangeManager::getInstance(),
         .lesson = TutorialManager::vegetableExchange,
         .introduction = routes::foodTraderStory,
         .offer = [] { return FoodExchangePopup::create(FoodExchangeManagerBase::Food); },
         .foodsGiven = &events::foodExchangeSetGivenFoods});
}

}  // namespace dov
