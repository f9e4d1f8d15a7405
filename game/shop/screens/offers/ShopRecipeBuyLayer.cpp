/*
 * Builds the popup for a recipe: the price question, a heading and a row of ingredient slots with
 * the amounts needed.
 */
#include "game/shop/screens/offers/ShopRecipeBuyLayer.h"

#include "game/app/LocalizedString.h"
#include "game/core/Foods.h"
#include "game/restaurant/Recipe.h"
#include "game/shop/ShopRecipe.h"
#include "game/ui/FoodPicture.h"

namespace dov {
namespace {

// The length of this array sets how many ingredients are shown.
constexpr Vec2 slotsInBox[] = {{110, 50}, {170, 50}, {230, 50}, {290, 50}};

void addStuff(Node* box, const Foods::Stuff& stuff, Vec2 at) {
    Node* const food = kit::food(box, stuff.foodId, at, kit::FoodSize::tiny);
    Node* const badge = kit::picture(food, "images/cooking_select_bg_require.png", {food->size().width, 0});
    // Aligns the badge's right edge with that of the food picture, so it doesn't stick out
    // sideways.
    badge->setAnchor({1, 0});
    kit::text(badge, std::to_string(stuff.num), badge->size().center(), 16, colors::white);
}

}  // namespace

bool ShopRecipeBuyLayer::init(const ShopRecipe& goods) {
    if (!ShopBuyLayer::init(goods)) return false;
    addPriceQuestion(LocalizedString("shop_recipe_buy_layer_desc1", "で購入する？"));
    addLine(LocalizedString("shop_recipe_buy_layer_desc2", "必要な食材"), 25, 30);
    const std::vector<Foods::Stuff>& stuffs = goods.getRecipe()->getFood()->getStuffs();
    // Loops over the slots, not the ingredients: a dish with two leaves two empty frames, and a
    // fifth ingredient is skipped.
    for (size_t i = 0; i < std::size(slotsInBox); ++i) {
        kit::picture(itemPanel, "images/shop_popup_detail_bg_foodstuff.png", slotsInBox[i]);
        if (i < stuffs.size()) addStuff(itemPanel, stuffs[i], slotsInBox[i]);
    }
    return true;
}

}  // namespace dov
