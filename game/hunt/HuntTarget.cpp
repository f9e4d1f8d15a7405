/*
 * Loads an animal from its master table and looks up what other tables and the save hold about it:
 * recipe, tool and record.
 */
#include "game/hunt/HuntTarget.h"

#include "game/core/tables/MasterTable.h"
#include "game/hunt/HuntItemManager.h"
#include "game/hunt/HuntRecord.h"
#include "game/restaurant/RecipeManager.h"

namespace dov {

void HuntTarget::read(MasterColumns& columns) {
    columns("id", id)("name", name)("desc", desc)("short_desc", shortDesc);
    columns("hunt_event_comment", huntEventComment)("appear_comment", appearComment);
    columns("death_comment", deathComment)("slaughter_comment", slaughterComment);
    columns("food_id", foodId)("reward_recipe_id", rewardRecipeId);
    // Big animals have a single weight range, drawn from directly, so the frequency of this band
    // stays 0.
    columns("big_min_weight", bigWeights.min)("big_max_weight", bigWeights.max);
    weights.read(columns);
}

const Recipe* HuntTarget::getRewardRecipe() const {
    return RecipeManager::getInstance()->getRecipe(rewardRecipeId);
}

HuntItem* HuntTarget::getHuntItem() const {
    for (HuntItem* item : HuntItemManager::getInstance()->getAllResources())
        if (item->getTargetId() == id) return item;
    return nullptr;
}

// A record alone is not enough: until a weight above 0 is saved, the animal counts as not caught.
bool HuntTarget::didGet() const { return HuntRecord::getMaxWeight(id) != 0; }

bool HuntTarget::isNewForNote() const { return HuntRecord::isNewForNote(id); }

}  // namespace dov
