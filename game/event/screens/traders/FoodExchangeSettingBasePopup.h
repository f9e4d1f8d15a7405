#pragma once

#include <vector>

#include "game/event/FoodExchangeManagerBase.h"
#include "game/ui/YesNoPopup.h"

namespace dov {

/// The form on which the player fills slots with the foods to give. A slot can be changed but not emptied.
/// The callback gets true if the foods were given.
class FoodExchangeSettingBasePopup : public Made<FoodExchangeSettingBasePopup, YesNoPopup> {
  protected:
    using FoodList = FoodExchangeManagerBase::FoodList;
    /// The picture of a slot, and positions on it.
    struct SlotLook {
        const char* file;
        Vec2 iconAt;
        Vec2 countAt;
        Color countColor;
        Vec2 nameAt;
        float nameRoom;
    };

    bool init(FoodExchangeManagerBase::Type kind, const std::string& title, Answer answered);
    /// These add a heading and an explanation to the upper and to the lower half.
    void addGiveSection(const std::string& rule, float ruleY);
    void addReturnSection(float headingY, const std::string& rule, float ruleY);
    void addSlot(const SlotLook& look, Vec2 at);
    /// Updates the popup after a slot was filled.
    virtual void updateView();
    FoodList getGiveList() const;

  private:
    struct Slot {
        Sprite* icon;
        Label* count;
        Label* name;
        float nameRoom;
        const Foods* food = nullptr;
    };

    void addGiveButton();
    void selectFood(size_t slot);
    void showConfirmPopup();

    FoodExchangeManagerBase::Type type{};
    std::vector<Slot> slots;
    MenuItemFile* giveButton = nullptr;
    Node* idleGiveButton = nullptr;  // shown instead of giveButton until a slot is filled
};

}  // namespace dov
