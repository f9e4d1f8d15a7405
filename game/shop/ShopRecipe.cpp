#include "game/shop/ShopRecipe.h"

#include "engine/base/Format.h"
#include "game/app/LocalizedString.h"
#include "game/core/Foods.h"
#include "game/core/tables/MasterTable.h"
#include "game/restaurant/RecipeManager.h"

namespace dov {

void ShopRecipe::read(MasterColumns& columns) {
    columns("id", id)("recipe_id", contentId)("unlock_level", unlockLevel)("price", price);
    recipe = RecipeManager::getInstance()->getRecipe(contentId);
    if (!recipe || !recipe->getFood()) return leaveOut(table);
    name = recipe->getName();
    isWorldMode = recipe->getIsWorldMode();
}

bool ShopRecipe::isMaxLevel() const { return RecipeManager::getInstance()->hasRecipe(contentId); }

std::string ShopRecipe::getTitle() const {
    return format(LocalizedString("shop_recipe_title", "「%s」を購入する？"), name);
}

std::string ShopRecipe::getOkButton() const {
    return format(LocalizedString("shop_recipe_ok_button", "購入 %d"), price);
}

bool ShopRecipe::handOver() const { return RecipeManager::getInstance()->buyRecipe(contentId); }

std::string ShopRecipe::getPicture(const char* size) const {
    return format("images/illust_food_%s_%d.png", size, recipe->getFood()->getId());
}

}  // namespace dov
