/*
 * Fills orders from rows of the master tables and checks their foods against the stock.
 */
#include "game/mission/Mission.h"

#include <algorithm>

#include "game/core/FoodManager.h"
#include "game/core/tables/MasterTable.h"
#include "game/restaurant/RecipeManager.h"

namespace dov {

void MissionBase::read(MasterColumns& columns) {
    std::vector<std::array<int, 2>> foods;
    columns("id", id)("name", name)("desc", desc)("reward_coin", rewardCoin)("reward_exp", rewardExp);
    // A row without a complete_message keeps the empty text. A need_foods entry [12, 3] asks for
    // three of food 12.
    columns("need_foods", foods)("chara_id", charaId).optional("complete_message", completeMessage);
    for (const auto& [food, num] : foods) stuffs.push_back({food, num});
}

// An unknown food counts as missing, and an order without foods is ready.
bool MissionBase::isReady() const {
    return std::all_of(stuffs.begin(), stuffs.end(), [](const Stuff& stuff) {
        const Foods* food = FoodManager::getInstance()->getFood(stuff.foodId);
        return food && food->getOwnNum() >= stuff.num;
    });
}

void Mission::read(MasterColumns& columns) {
    // read() isn't virtual, so the shared columns must be read explicitly here.
    MissionBase::read(columns);
    columns("reward_recipe_id", rewardRecipeId);
}

const Recipe* Mission::getRewardRecipe() const {
    return RecipeManager::getInstance()->getRecipe(rewardRecipeId);
}

void MissionExtra::read(MasterColumns& columns) {
    MissionBase::read(columns);
    columns("reward_ticket_num", rewardTicketNum);
}

}  // namespace dov
