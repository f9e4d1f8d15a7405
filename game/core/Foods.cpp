/*
 * Joins a food's master data with its stock in the save. Stock changes here all pass through
 * `updateNum`, which writes the row and drops the cached copy; `stock` then reads it again when
 * next asked. For cooking, the recipe's ingredients are looked up in FoodManager, which must be
 * filled by then, and their stocks are compared with the numbers needed.
 */
#include "game/core/Foods.h"

#include <algorithm>

#include "game/core/FoodManager.h"
#include "game/core/save/SavedValues.h"
#include "game/core/tables/MasterTable.h"
#include "game/progress/NoteManager.h"
#include "game/restaurant/CookingItemManager.h"
#include "game/restaurant/StoveManager.h"

namespace dov {
namespace {

// The id must belong to a food that FoodManager holds, since the pointer is used without a check.
Foods& foodOf(const Foods::Stuff& stuff) { return *FoodManager::getInstance()->getFood(stuff.foodId); }

// A surplus counts as 0, so it can't offset another ingredient that is short.
int missingOf(const Foods::Stuff& stuff) { return std::max(0, stuff.num - foodOf(stuff).getOwnNum()); }

}  // namespace

void Foods::read(MasterColumns& columns) {
    std::vector<std::array<int, 2>> parts;
    columns("id", id)("note_index", noteIndex)("name", name)("desc", desc)("how_to_get_desc", howToGet);
    columns("name_multiline", nameMultiLine)("coin_first", coinFirst)("coin_serve", coinServe);
    columns("exp_first", expFirst)("exp_serve", expServe)("cooking_time", cookingTime);
    columns("need_cooking", needCooking)("shortcut_stuff_price", shortcutStuffPrice);
    columns("shortcut_time_price", shortcutTimePrice)("genre_id", genreId);
    columns("guild_present_num", guildPresentNum)("is_world_mode", isWorldMode)("is_fish", fish);
    columns("hidden_for_update", hidden)("cooking_stuff", parts);
    for (const auto& [food, num] : parts) stuffs.push_back({food, num});
}

const Foods::Stock& Foods::stock() const {
    return copy.get([this] {
        const auto found = rows<int, int>("select num, is_new from foods where type_id=?", id);
        // No row means never owned. A row with the number 0 means owned once and used up.
        if (found.empty()) return Stock();
        const auto& [num, isNew] = found[0];
        return Stock{true, num, isNew != 0};
    });
}

bool Foods::updateNum(int num) {
    num = std::max(num, 0);
    return transaction([&] {
        if (isUnlocked()) {
            write("update foods set num=? where type_id=?", num, id);
        } else if (num > 0) {
            write("insert into foods (num, type_id) values(?,?)", num, id);
            NoteManager::setNewFlag(isDish() ? NoteTypeDishes : NoteTypeFoods, true);
        }
        // Dropped within the transaction, so that later steps in it see the new stock.
        copy.forget();
    });
}

bool Foods::addNum() {
    return transaction([this] { return updateNum(saturated(int64_t{getOwnNum()} + 1)); });
}

int Foods::increaseNum(int count) {
    int sum = 0;
    const bool isStored = transaction([&] {
        // With 3 in stock and a count of -5, this is -2, which is returned while `updateNum`
        // stores 0.
        sum = saturated(int64_t{getOwnNum()} + count);
        return updateNum(sum);
    });
    return isStored ? sum : getOwnNum();
}

// A food that needs no cooking passes at once, as does a recipe without ingredients.
bool Foods::getCanCook() const {
    return !needCooking || std::all_of(stuffs.begin(), stuffs.end(),
                                       [](const Stuff& stuff) { return missingOf(stuff) == 0; });
}

int Foods::getDiamondForComplete() const {
    int price = 0;
    // With 3 needed, 1 in stock and a price of 2 dia, this ingredient adds 4.
    for (const Stuff& stuff : stuffs) price += missingOf(stuff) * foodOf(stuff).getShortcutStuffPrice();
    return price;
}

bool Foods::startCooking() {
    // The outer transaction joins the separate updates of the ingredients.
    return transaction([this] {
        for (const Stuff& stuff : stuffs) foodOf(stuff).increaseNum(-stuff.num);
    });
}

int Foods::getCookingTime() const {
    const CookingItem* cookware = CookingItemManager::getInstance()->getCookingItem(genreId);
    const int saved = cookware ? cookware->getShorPer(cookware->getLevel()) : 0;
    // Multiplies before dividing to keep precision: 15 per cent off 90 seconds gives 7650 / 100,
    // cut to 76. The result is at least 1 second, even at 100 per cent off.
    return std::max(1, (100 - saved) * cookingTime / 100);
}

// The stove check covers a first cooking in progress, when the dish has no row yet.
bool Foods::isNewForRecipe() const { return isNew() && !StoveManager::getInstance()->isCookingByFoodId(id); }

bool Foods::dismissNewFlagForNote() {
    copy.forget();
    return write("update foods set is_new=0 where type_id=?", id);
}

}  // namespace dov
