#pragma once

#include "engine/event/Event.h"

namespace dov::events {

/// The player gave foods to the vegetable or the fish trader, and this is stored.
inline constinit Event<> foodExchangeSetGivenFoods{"NotifFoodExchangeSrtGivenFoods"};
inline constinit Event<> fishExchangeSetGivenFoods{"NotifFishExchangeSrtGivenFoods"};
/// The player opened the basket of such a trader. The home scene then collects the foods.
inline constinit Event<> cardboardForFoodExchangeOpen{"NotifCardboardForFoodExchangeOpen"};
inline constinit Event<> cardboardForFishExchangeOpen{"NotifCardboardForFishExchangeOpen"};
/// A dia trade was made and shown to the player.
inline constinit Event<> diaExchangeDidFinish{"NotifDiaExchangeDidFinish"};
/// The farmer's offer was turned down.
inline constinit Event<> vegeBonusCancel{"NotifVegeBonusCancel"};

}  // namespace dov::events
