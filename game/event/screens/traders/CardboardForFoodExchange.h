#pragma once

#include "game/event/FoodExchangeManagerBase.h"
#include "game/ui/characters/SACBase.h"

namespace dov {

/// The basket in which a trader has left what was promised. It waits in the home until a tap opens it, which
/// needs room in the storehouse; the scene hears of that and calls `getReturnFoods`.
class CardboardForFoodExchange final : public Made<CardboardForFoodExchange, SACBase> {
  public:
    using Type = FoodExchangeManagerBase::Type;

    bool init(Type kind);
    Type getExchangeType() const { return type; }
    bool getCanTap() const { return canTap; }
    void setCanTap(bool on) { canTap = on; }
    void onTouchEnded(const Touch& touch) override;

    /// Stores what is in that trader's basket and shows it, a popup for each food, from the last to the
    /// first.
    static void getReturnFoods(Type kind);

  private:
    void open();

    Type type{};
    bool canTap = true;
};

}  // namespace dov
