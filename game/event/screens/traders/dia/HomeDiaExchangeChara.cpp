/*
 * Hands HomeExchangeChara what is special about the dia trader; taps, time check and exit are
 * handled there.
 */
#include "game/event/screens/traders/dia/HomeDiaExchangeChara.h"

#include "game/event/DiaExchangeManager.h"
#include "game/event/screens/traders/dia/DiaExchangePopup.h"
#include "game/ui/Routes.h"

namespace dov {

bool HomeDiaExchangeChara::init() {
    // foodsGiven is left out and stays null, so this trader never celebrates and leaves only after
    // the offer's answer or when time is up.
    return HomeExchangeChara::init({.animation = "animation/sac/vidazo.sam",
                                    .places = "json/swf/character_1003.json",
                                    .visit = DiaExchangeManager::getInstance(),
                                    .lesson = TutorialManager::diaExchange,
                                    .introduction = routes::diaTraderStory,
                                    .offer = [] { return DiaExchangePopup::create(); }});
}

}  // namespace dov
