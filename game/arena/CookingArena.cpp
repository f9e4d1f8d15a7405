/*
 * Reads an exam from its table row and pays its reward. The payment is handed to clearOnce() as a
 * callback, and payReward() is virtual, so a campaign exam pays its voucher along the same path.
 */
#include "game/arena/CookingArena.h"

#include "game/core/UserData.h"
#include "game/core/tables/MasterTable.h"
#include "game/restaurant/RecipeManager.h"

namespace dov {

void CookingArena::read(MasterColumns& columns) {
    columns("id", id)("name", name)("desc", desc)("limit_time", limitSec)("stage_ids", stageIds);
    columns("reward_dia", rewardDia)("reward_ticket", rewardTicket);
    // Both members start at 0, and a rewardRecipeId of 0 selects dia and tickets as the reward.
    columns.optional("unlock_level", unlockLevel).optional("reward_recipe", rewardRecipeId);
}

std::string CookingArena::getRewardName() const {
    const Recipe* const recipe = RecipeManager::getInstance()->getRecipe(rewardRecipeId);
    // The name stays empty if there is no such recipe, as with id 0 when no recipe is set.
    return recipe ? recipe->getName() : "";
}

bool CookingArena::clear() {
    return clearOnce([this] { return payReward(); });
}

bool CookingArena::payReward() {
    return isRecipeReward() ? RecipeManager::getInstance()->buyRecipe(rewardRecipeId) : payDiaAndTickets();
}

bool CookingArena::payDiaAndTickets() const {
    UserData& player = *UserData::getInstance();
    player.increaseDia(rewardDia, true);
    return player.increaseTicket(rewardTicket);
}

}  // namespace dov
