/*
 * Draws one cell of the recipe list and opens RecipeDetailPopup for its dish on a tap. init sets
 * dish before addIngredients reads it, while stove is only kept to be handed on. Stock is read
 * while the cell is built, so the shortage badges show the state of that moment.
 */
#include "game/restaurant/screens/kitchen/RecipeSprite.h"

#include "game/app/SoundManager.h"
#include "game/core/FoodManager.h"
#include "game/restaurant/screens/kitchen/RecipeDetailPopup.h"
#include "game/ui/BadgeSprite.h"
#include "game/ui/FoodPicture.h"
#include "game/ui/PriceTag.h"

namespace dov {
namespace {

constexpr kit::Skin cellSkin{"images/cooking_select_cell.png", {0, 0, 214, 100}, {56, 25, 2, 2}};
constexpr Size cellSize{228, 286};
constexpr Vec2 nameAt{114, 253};
constexpr Vec2 dishAt{114, 186};
constexpr Vec2 priceAt{114, 104};
// The centres are 50 apart, and the outer ones lie 39 from the edges of the 228 wide cell.
constexpr Vec2 ingredientSlots[] = {{39, 33}, {89, 33}, {139, 33}, {189, 33}};
constexpr Vec2 newMarkAt{200, 282};

}  // namespace

bool RecipeSprite::init(Foods& shown, Stove& freeStove) {
    if (!TouchableScale9Sprite::init(cellSkin.file, cellSkin.cut, cellSkin.center, cellSize)) return false;
    dish = &shown;
    stove = &freeStove;
    kit::food(this, dish->getId(), dishAt, kit::FoodSize::small, 0.9f);
    addIngredients();
    kit::text(this, dish->getNameMultiLine(), nameAt, {.size = 19, .lineHeight = 18, .maxWidth = 204});
    kit::price(this, Currency::coin, dish->getCoinServe(), priceAt,
               {.size = 22, .iconScale = 0.62f, .gap = 19, .centered = true});
    if (dish->isNewForRecipe()) kit::add(this, NewSprite::create(), newMarkAt)->setScale(0.7f);
    return true;
}

void RecipeSprite::addIngredients() {
    const std::vector<Foods::Stuff>& stuffs = dish->getStuffs();
    // Draws at most four ingredients, one for each slot.
    for (size_t i = 0; i < stuffs.size() && i < std::size(ingredientSlots); ++i) {
        const auto [foodId, needed] = stuffs[i];
        // Owning exactly the needed number is enough: with 3 needed, 2 owned is short and 3 is
        // not. The badge gives only the needed number, so its picture alone tells of a shortage.
        const bool isShort = FoodManager::getInstance()->getFood(foodId)->getOwnNum() < needed;
        Sprite* const icon = kit::food(this, foodId, ingredientSlots[i], kit::FoodSize::tiny, 0.8f);
        Sprite* const badge = kit::picture(icon,
                                           isShort ? "images/cooking_select_bg_require_shortage.png"
                                                   : "images/cooking_select_bg_require.png",
                                           {});
        badge->setPosition(icon->bounds().width - badge->size().width / 2, badge->size().height / 2);
        kit::text(badge, std::to_string(needed), badge->size().center(), 16, colors::white);
    }
}

void RecipeSprite::onTouchEnded(const Touch& touch) {
    TouchableScale9Sprite::onTouchEnded(touch);
    // The base class has to handle the touch first, because isTapped is read from it here.
    if (!isTapped) return;
    SoundManager::playSE("sounds/6_se_select.mp3");
    RecipeDetailPopup::create(*dish, *stove)->show();
}

}  // namespace dov
