#pragma once

#include <vector>

#include "game/event/screens/traders/FoodTrader.h"
#include "game/ui/YesNoPopup.h"

namespace dov {

/// The form on which the player fills slots with the foods to give. A slot can be changed but not emptied.
/// The callback gets true if the foods were given.
class FoodExchangeSettingBasePopup : public Made<FoodExchangeSettingBasePopup, YesNoPopup> {
  protected:
    bool init(FoodExchangeManagerBase::Type type, Answer answered);

  private:
    struct Slot {
        Sprite* icon;
        Label* count;
        Label* name;
        const Foods* food = nullptr;
    };

    void addSlot(Vec2 at);
    void addGiveButton();
    /// Updates the popup after a slot was filled.
    void updateView();
    FoodExchangeManagerBase::FoodList getGiveList() const;
    void selectFood(size_t slot);
    void showConfirmPopup();

    FoodTrader trader;
    std::vector<Slot> slots;
    std::vector<Label*> returnCounts;
    MenuItemFile* giveButton = nullptr;
    Node* idleGiveButton = nullptr;  // shown instead of giveButton until a slot is filled
};

}  // namespace dov
