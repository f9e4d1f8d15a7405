#pragma once

#include "game/event/FoodExchangeManagerBase.h"
#include "game/ui/characters/SACBase.h"

namespace dov {

/// The basket in which a trader leaves the promised foods. It waits until a tap opens it, which needs room in
/// the storehouse. The home scene then calls `getReturnFoods`.
class CardboardForFoodExchange final : public Made<CardboardForFoodExchange, SACBase> {
  public:
    using Type = FoodExchangeManagerBase::Type;

    bool init(Type kind);
    Type getExchangeType() const { return type; }
    bool getCanTap() const { return canTap; }
    void setCanTap(bool on) { canTap = on; }
    void onTouchEnded(const Touch& touch) override;

    /// Moves the foods from that trader's basket to the storehouse and shows a popup for each, the last one
    /// first.
    static void getReturnFoods(Type kind);

  private:
    void open();

    Type type{};
    bool canTap = true;
};

}  // namespace dov
