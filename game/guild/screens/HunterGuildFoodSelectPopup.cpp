/*
 * Builds a picker of unlocked foods and sends the chosen one to the service as part of the
 * player's guild record. The base class asks choiceAt for the rows and reports a tap to pick,
 * which asks for confirmation before send starts the request. The answer comes back through
 * events, and answer tracks whether this popup is still waiting for one. After a success the other
 * screens are told first, and the popup closes once the message is dismissed.
 */
#include "game/guild/screens/HunterGuildFoodSelectPopup.h"

#include "engine/base/Format.h"
#include "game/app/LocalizedString.h"
#include "game/core/FoodManager.h"
#include "game/guild/Events.h"
#include "game/guild/HunterGuildManager.h"
#include "game/guild/screens/HunterGuildFoodSelectCell.h"
#include "game/ui/AlertView.h"

namespace dov {

bool HunterGuildFoodSelectPopup::init(FoodType type, const Foods* current) {
    const bool isMeat = type == FoodType::meat;
    foodType = type;
    currentFood = current;
    foods =
        isMeat ? FoodManager::getInstance()->getAllMeats() : FoodManager::getInstance()->getAllVegetables();
    // Only this popup's own vector shrinks here. Row indexes count the foods that are left, so
    // choiceAt and pick must both read this vector.
    std::erase_if(foods, [](const Foods* food) { return !food->isUnlocked(); });

    const std::string title =
        isMeat ? LocalizedString("hunter_guild_food_select_popup_title_meat", "肉を選ぶ")
               : LocalizedString("hunter_guild_food_select_popup_title_vege", "野菜を選ぶ");
    const std::string prompt =
        isMeat
            ? LocalizedString("hunter_guild_food_select_popup_desc_meat", "おすそわけする肉を選ぶわん！")
            : LocalizedString("hunter_guild_food_select_popup_desc_vege", "おすそわけする野菜を選ぶわん！");
    // The members above are set first, so the rows have their data whenever the base class asks
    // for them.
    if (!PickerPopup::init(
            {"images/hunterguild_mypage_select_bg.png", "images/hunterguild_mypage_select_cell.png",
             "images/hunterguild_mypage_select_icon_check.png"},
            title, prompt))
        return false;
    kit::brownButton(panel, LocalizedString("hunter_guild_food_select_popup_cancel", "キャンセル"),
                     [this] { closeAlert(); });

    // The event doesn't say who asked for the update. The result of end() keeps the popup from
    // announcing a success that it isn't waiting for.
    on(events::didUpdateMyUserData, [this](const events::GuildOutcome& outcome) {
        if (!outcome.did_succeed) return answer.fail();
        if (answer.end()) showSuccess();
    });
    on(events::updateUserDataException, [this] { answer.fail(); });
    return true;
}

// The current food is found by comparing pointers, not ids, so a null currentFood leaves every row
// without a check mark. Returning the cell as a plain Choice loses nothing, because the cell adds
// no fields.
PickerPopup::Choice HunterGuildFoodSelectPopup::choiceAt(int index) const {
    return HunterGuildFoodSelectCell(*foods[index], foods[index] == currentFood);
}

void HunterGuildFoodSelectPopup::pick(int index) {
    const Foods* const food = foods[index];
    if (food == currentFood) return;
    const AlertView::Texts texts{
        LocalizedString("hunter_guild_food_select_popup_update_confirm_title", "変更"),
        format(LocalizedString("hunter_guild_food_select_popup_update_confirm_body", "%sに変更しますか？"),
               food->getName()),
        LocalizedString("hunter_guild_food_select_popup_update_confirm_cancel", "キャンセル"),
        LocalizedString("hunter_guild_food_select_popup_update_confirm_ok", "変更する")};
    // The button is tapped later, so the lambda keeps the id by value, and whileAlive guards the
    // use of this.
    AlertView::showAlert(1, texts, whileAlive(this, [this, id = food->getId()](int button) {
                             if (button == AlertView::second) send(id);
                         }));
}

void HunterGuildFoodSelectPopup::send(int foodId) {
    const HunterGuildManager& guild = *HunterGuildManager::getInstance();
    // The whole record is sent, so it starts as a copy of the stored one. Choosing a vegetable
    // changes the vegetable id and sends the meat id and the name as they were.
    GuildUserData wanted = guild.getMyData();
    if (foodType == FoodType::meat) {
        wanted.setMeatId(foodId);
    } else {
        wanted.setVegeId(foodId);
    }
    // The wait starts before the request, so that any answer finds it running.
    answer.begin(
        {LocalizedString("hunter_guild_food_select_popup_error_title", "エラー"),
         LocalizedString("hunter_guild_food_select_popup_error_body", "通信中にエラーが発生しました")});
    guild.updateUserDataOnServer(wanted);
}

void HunterGuildFoodSelectPopup::showSuccess() {
    events::guildMyDataUpdate.send();
    AlertView::showMessageBox(LocalizedString("hunter_guild_food_select_popup_update_title", "更新"),
                              LocalizedString("hunter_guild_food_select_popup_update_body", "更新しました"),
                              whileAlive(this, [this](int) { closeAlert(); }));
}

}  // namespace dov
