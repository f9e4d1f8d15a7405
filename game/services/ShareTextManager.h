#pragma once

#include <string>

#include "engine/base/Format.h"
#include "engine/base/Instance.h"
#include "game/core/save/SQLiteBase.h"

namespace dov {

/// The texts that players post, one for each occasion, followed by a link. The operators' texts take
/// precedence over the packaged ones.
class ShareTextManager : public Instance<ShareTextManager>, public SQLiteBase {
  public:
    ShareTextManager() : SQLiteBase("share_text") {}
    void loadDataFromServer();

    /// Each function returns the text for one occasion. The values that are listed behind it fill the text's
    /// placeholders:
    ///
    ///     texts.getRankupText(rank)
#define SHARE_TEXT(getter, key)                              \
    template <class... Values>                               \
    std::string getter(const Values&... values) {            \
        return makeShareText(key, {FormatValue(values)...}); \
    }
    SHARE_TEXT(getCameraText, "camera_button")
    SHARE_TEXT(getRankupText, "rankup")                        // values: rank
    SHARE_TEXT(getNewDishBonusText, "new_dish_bonus")          // values: first ingredient, dish
    SHARE_TEXT(getNewMeatText, "new_meat_bonus")               // values: meat, recipe
    SHARE_TEXT(getNewRecipeText, "new_recipe_bonus")           // values: animal, recipe, movie
    SHARE_TEXT(getNewJunkItemBonusText, "new_junkitem_bonus")  // values: the dog's find
    SHARE_TEXT(getHuntSuccessText, "hunt_success")             // values: animal, its short description
    SHARE_TEXT(getTrapSuccessText, "trap_success")             // values: animal, its short description
    SHARE_TEXT(getTrapRareText, "trap_rare")
    SHARE_TEXT(getVegeBonusText, "vege_bonus")                                      // values: meat, vegetable
    SHARE_TEXT(getMainOrderCompleteText, "main_order_complete")                     // values: order, recipe
    SHARE_TEXT(getExtraOrderCompleteText, "extra_order_complete")                   // values: order
    SHARE_TEXT(getArenaSuccessText, "arena_success")                                // values: exam
    SHARE_TEXT(getCookingArenaSuccessText, "cooking_arena_success")                 // values: exam
    SHARE_TEXT(getCollaboCookingArenaSuccessText, "collabo_cooking_arena_success")  // values: exam
    SHARE_TEXT(getFinalGoalAllFinish, "final_goal_all_finish")
    SHARE_TEXT(getUrl, "url")
    // Texts about the collection book. Values for a list: the number of entries found; for dishes also the
    // chef's title. Values for an entry: its name; for an animal also its short description and weight.
    SHARE_TEXT(getNoteDishTopText, "note_dish_top")
    SHARE_TEXT(getNoteDishDetailText, "note_dish_detail")
    SHARE_TEXT(getNoteFoodTopText, "note_food_top")
    SHARE_TEXT(getNoteFoodDetailText, "note_food_detail")
    SHARE_TEXT(getNoteHuntItemTopText, "note_huntitem_top")
    SHARE_TEXT(getNoteHuntItemDetailText, "note_huntitem_detail")
    SHARE_TEXT(getNoteTrapTopText, "note_trap_top")
    SHARE_TEXT(getNoteTrapDetailText, "note_trap_detail")
    SHARE_TEXT(getNoteHuntTargetTopText, "note_hunttarget_top")
    SHARE_TEXT(getNoteHuntTargetDetailText, "note_hunttarget_detail")
    SHARE_TEXT(getNoteJunkItemTopText, "note_junkitem_top")
    SHARE_TEXT(getNoteJunkItemDetailText, "note_junkitem_detail")
#undef SHARE_TEXT

    /// The URL of the movie about the recipe of an animal's first catch; empty when there is none.
    std::string getNewRecipeMovieURL(int huntTargetId);

    /// The operators' text for a key, or else the packaged one. Empty when there is neither.
    std::string getText(const std::string& key) const;
    std::string getDefaultText(const std::string& key) const;
    bool saveData(const std::string& key, const std::string& text);
    std::string makeShareText(const std::string& key, const std::vector<FormatValue>& values = {}) const;
};

}  // namespace dov
