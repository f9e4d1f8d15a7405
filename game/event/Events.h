#pragma once

#include "engine/event/Event.h"

/// What the visitors of the home, their popups and the home tell each other.
namespace dov::events {

/// The player's foods are handed over and stored as such.
inline constinit Event<> foodExchangeSetGivenFoods{"NotifFoodExchangeSrtGivenFoods"};
inline constinit Event<> fishExchangeSetGivenFoods{"NotifFishExchangeSrtGivenFoods"};
/// A basket is open: whoever shows it collects what is in it.
inline constinit Event<> cardboardForFoodExchangeOpen{"NotifCardboardForFoodExchangeOpen"};
inline constinit Event<> cardboardForFishExchangeOpen{"NotifCardboardForFishExchangeOpen"};
/// The player has seen the dia of a trade.
inline constinit Event<> diaExchangeDidFinish{"NotifDiaExchangeDidFinish"};
/// The farmer's offer was turned down.
inline constinit Event<> vegeBonusCancel{"NotifVegeBonusCancel"};

}  // namespace dov::events
