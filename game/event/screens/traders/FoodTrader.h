#pragma once

#include <string>
#include <vector>

#include "game/event/FoodExchangeManagerBase.h"
#include "game/event/screens/traders/TraderPopup.h"

namespace dov {

/// All that differs between the screens of the vegetable trader and those of the fish trader.
struct FoodTrader {
    /// A button for one food to give, and positions on its picture.
    struct Slot {
        const char* file = "";
        Vec2 iconAt;
        Vec2 countAt;
        Color countColor;
        Vec2 nameAt;
        float nameRoom = 0;
    };

    static FoodTrader of(FoodExchangeManagerBase::Type type);

    FoodExchangeManagerBase* manager = nullptr;
    TraderPopup::Look offer;

    // The form on which the player chooses the foods
    std::function<ref<YesNoPopup>(YesNoPopup::Answer)> createForm;
    std::string formTitle;
    std::string giveRule;
    float giveRuleY = 0;
    Slot slot;
    std::vector<Vec2> slotsAt;
    float returnHeadingY = 0;
    std::string returnRule;
    float returnRuleY = 0;
    const char* returnPicture = "";
    std::vector<Vec2> returnsAt;
    /// How many of each returned kind the player gets. Null for the fish trader, who gives more of a cheaper
    /// fish.
    int (*returnCount)(int givenCount) = nullptr;

    const char* basket = "";
    const char* basketPlaces = "";
    Event<>* basketOpened = nullptr;
    std::string basketTitle;
};

}  // namespace dov
