/*
 * Hands HomeExchangeChara what is special about the fish trader; taps, time check and exit are
 * handled there.
 */
#include "game/event/screens/traders/HomeFishExchangeChara.h"

#include "game/event/Events.h"
#include "game/event/FishExchangeManager.h"
#include "game/event/screens/traders/FoodExchangePopup.h"
#include "game/ui/Routes.h"

namespace dov {

bool HomeFishExchangeChara::init() {
    // The offer is a function, so each opening creates a new popup. foodsGiven is set, so that
    // event starts the celebration.
    return HomeExchangeChara::init(
        {.animation = "animation/sac/character_main_4.sam",
         .places = "json/swf/character_4.json",
         .visit = FishExchangeManager::getInstance(),
         .lesson = TutorialManager::fishExchange,
         .introduction = routes::fishTraderStory,
         .offer = [] { return FoodExchangePopup::create(FoodExchangeManagerBase::Fish); },
         .foodsGiven = &events::fishExchangeSetGivenFoods});
}

}  // namespace dov
