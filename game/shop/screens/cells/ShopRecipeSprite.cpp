/*
 * Shows a recipe with its picture lower than the default, and a footnote and stamp once it is
 * bought.
 */
#include "game/shop/screens/cells/ShopRecipeSprite.h"

#include "game/app/LocalizedString.h"
#include "game/shop/ShopRecipe.h"

namespace dov {

bool ShopRecipeSprite::init(const ShopRecipe& goods) {
    return ShopSprite::init(goods, {.pictureAt = {114, 148}});
}

void ShopRecipeSprite::makeSoldOut() { addBought(LocalizedString("shop_recipe_sprite_max", "購入済み")); }

}  // namespace dov
