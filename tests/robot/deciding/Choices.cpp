/*
 * Decides what the robot cooks, where it hunts, and what it buys and sells, without touching the
 * screen. The choices combine the player's `Needs` with the game's data and return null or an
 * empty optional when nothing is worth doing; only `choosePlace` always has an answer. Most work
 * through a list of wishes from the most to the least important and take the first that can be
 * met, so the order of these lists is the strategy.
 */
#include "tests/robot/deciding/Choices.h"

#include <algorithm>
#include <optional>

#include "game/core/CostumeManager.h"
#include "game/core/UserData.h"
#include "game/hunt/HuntEventManager.h"
#include "game/hunt/HuntRecord.h"
#include "game/hunt/HuntTarget.h"
#include "game/hunt/MapManager.h"
#include "game/progress/UnlockManager.h"
#include "game/restaurant/RecipeManager.h"
#include "game/shop/ShopCostume.h"
#include "game/shop/ShopFood.h"
#include "game/shop/ShopRecipe.h"
#include "tests/robot/deciding/Lookups.h"

namespace dov::autoplay {
namespace {

using Urgency = Needs::Urgency;
using Shelf = std::vector<const ShopContent*>;

HuntEventManager& hunts() { return *HuntEventManager::getInstance(); }
int coins() { return UserData::getInstance()->getCoin(); }

// Takes the first match, so it relies on `onSale` listing the goods by rising price. Null if
// nothing matches.
template <class Condition>
const ShopContent* cheapest(ShopType type, Condition condition) {
    const Shelf goods = lookups::onSale(type);
    const auto found = std::ranges::find_if(goods, [&](const ShopContent* each) { return condition(*each); });
    return found == goods.end() ? nullptr : *found;
}

bool isAny(const ShopContent&) { return true; }
// A level below 0 marks goods that the player doesn't have yet.
bool isNotOwned(const ShopContent& goods) { return goods.getLevel() < 0; }

/// What the shop sells for a food: the recipe of a dish, or a pack of an ingredient.
const ShopContent* offerOf(const Foods& food) {
    if (!food.isDish())
        return cheapest(ShopTypeFood, [&](auto& goods) { return goods.getContentId() == food.getId(); });
    // The cast relies on this shelf holding nothing but `ShopRecipe`. Dishes are compared by
    // address, ingredients by id.
    return cheapest(ShopTypeRecipe, [&](auto& goods) {
        return static_cast<const ShopRecipe&>(goods).getRecipe()->getFood() == &food;
    });
}

/// The farthest open place that meets the condition.
template <class Condition>
std::optional<int> placeWhere(Condition condition) {
    std::optional<int> found;
    // Later matches replace earlier ones, so the result is the farthest only while the places are
    // listed from near to far.
    for (const MapData* place : MapManager::getInstance()->getAllResources())
        if (place->isUnlocked() && condition(place->getId())) found = place->getId();
    return found;
}

bool lacksBigCatch(int place) { return !HuntRecord::didGetBigTarget(hunts().getHuntTarget(place)->getId()); }

/// A place to hunt for something that is needed with this urgency: a recipe, or an ingredient that the shop
/// doesn't sell.
std::optional<int> placeFor(const Needs& needs, Urgency urgency) {
    // Recipes come before ingredients of the same urgency, and among them the first lack that some
    // open place can fill wins.
    for (const Needs::Lack& lack : needs.recipes) {
        const auto teaches = [&](int at) { return hunts().getRareEventRecipe(at)->getFood() == lack.food; };
        if (lack.urgency != urgency) continue;
        if (const auto place = placeWhere(teaches)) return place;
    }
    for (const Needs::Lack& lack : needs.ingredients) {
        if (lack.urgency != urgency || offerOf(*lack.food)) continue;
        if (const auto place = placeWhere([&](int at) { return lookups::isFoundAt(at, lack.food); }))
            return place;
    }
    return std::nullopt;
}

}  // namespace

// Dishes that are needed come first, in the order of `needs`. Otherwise it is the dish with the
// highest serving price whose ingredients can all be spared; on equal prices the earlier recipe
// stays. Null if no dish qualifies.
const Foods* chooseDish(const Needs& needs, CookingGenre genre) {
    for (const Foods* dish : needs.dishesToCook)
        if (CookingGenre{dish->getGenreId()} == genre) return dish;
    const Foods* dearest = nullptr;
    for (const Recipe* recipe : RecipeManager::getInstance()->getRecipeWithGenre(genre)) {
        const Foods* const dish = recipe->getFood();
        if (needs.canSpare(dish->getStuffs()) && (!dearest || dish->getCoinServe() > dearest->getCoinServe()))
            dearest = dish;
    }
    return dearest;
}

int choosePlace(const Needs& needs) {
    // All wishes are worked out first; then the first one with a place wins. Ingredients and
    // recipes for spot orders appear twice: before the rare items while the cooking arena is
    // locked, and at the very end once it is open.
    const std::optional<int> wishes[] = {
        placeWhere(
            [](int at) { return HuntRecord::getHuntRecordCount(hunts().getHuntTarget(at)->getId()) == 0; }),
        placeFor(needs, Urgency::order),
        placeFor(needs, Urgency::newDish),
        placeFor(needs, Urgency::chefExam),
        UnlockManager::isCookingArenaUnlocked() ? std::nullopt : placeFor(needs, Urgency::spotOrder),
        placeWhere([](int at) { return !hunts().didGetRareEventItem(at); }),
        placeWhere(lacksBigCatch),
        placeFor(needs, Urgency::spotOrder),
    };
    for (const std::optional<int>& place : wishes)
        if (place) return *place;
    return MapManager::getInstance()->getMaxMapId();
}

const ShopContent* chooseForCoins(const Needs& needs) {
    // The player saves up for what the story's order needs, and for the next hunting tool.
    Shelf musts;
    for (const auto* lacks : {&needs.recipes, &needs.ingredients}) {
        for (const Needs::Lack& lack : *lacks)
            if (lack.urgency == Urgency::order) musts.push_back(offerOf(*lack.food));
    }
    musts.push_back(cheapest(ShopTypeHunt, isNotOwned));
    // Things that the shop doesn't sell, or a shelf without a new tool, gave null. They must go,
    // since an empty list means below that there is nothing to save up for.
    std::erase(musts, nullptr);
    for (const ShopContent* goods : musts)
        if (goods->canBuy()) return goods;

    // While saving up, the player spends only a little, except on recipes: these pay off with the first dish.
    const int smallChange = coins() / 10;
    // With 1000 coins, `smallChange` is 100. The purse is then 100 while something is being saved
    // for, and 1000 otherwise.
    const int purse = musts.empty() ? coins() : smallChange;
    std::vector<std::pair<const ShopContent*, int>> wishes{{cheapest(ShopTypeRecipe, isAny), coins()}};
    for (const Needs::Lack& lack : needs.ingredients)
        if (lack.urgency != Urgency::order) wishes.emplace_back(offerOf(*lack.food), purse);
    // In the same example, while saving, a trap may cost 100, goods for cooking 66 (100 * 2 / 3,
    // rounded down) and the last two wishes 50 each.
    wishes.insert(wishes.end(), {{cheapest(ShopTypeTrap, isNotOwned), purse},
                                 {cheapest(ShopTypeCooking, isAny), purse * 2 / 3},
                                 {cheapest(ShopTypeHunt, isAny), smallChange / 2},
                                 {cheapest(ShopTypeTrap, isAny), smallChange / 2}});
    // Takes the first wish within its limit, even if a later one is cheaper. Wishes without an
    // offer are null and skipped.
    for (const auto& [goods, limit] : wishes)
        if (goods && goods->getPrice() <= limit) return goods;
    return nullptr;
}

const ShopContent* chooseForDia() {
    const auto bringsMeat = [](const ShopContent& goods) {
        const int type = static_cast<const ShopCostume&>(goods).getCostume()->getCostumeBonus().type;
        return type == CostumeManager::slowHunt || type == CostumeManager::quickHunt;
    };
    const ShopContent* wish = cheapest(ShopTypeCostume, bringsMeat);
    // Other costumes are considered only when none with a hunting bonus is on sale. If one is on
    // sale but too dear, the result is null and the dia are kept for it.
    if (!wish) wish = cheapest(ShopTypeCostume, isAny);
    return wish && wish->getPrice() <= UserData::getInstance()->getDiamond() ? wish : nullptr;
}

std::optional<StorehouseManager::Stack> chooseForSale(const Needs& needs) {
    std::vector<StorehouseManager::Stack> stacks = StorehouseManager::getFoodsForStorehouse();
    const bool isOverflow = StorehouseManager::isOverflow();
    // With 12 stacks and 10 places, the last 2 are cut off.
    if (isOverflow) stacks.resize(StorehouseManager::getPlaceNum());  // only these can be selected
    for (const StorehouseManager::Stack& stack : stacks) {
        const int spare = needs.spare(*stack.food);
        // Owning more than this stack holds means that the food lies in another stack as well: 12
        // owned against 10 here.
        const bool isSecondStack = stack.food->getOwnNum() > stack.num;
        // A stack is sold only if all of it can be spared. Dishes go at any time, ingredients only
        // when the storehouse overflows and another stack of them remains.
        if (spare >= stack.num && (stack.food->isDish() || (isOverflow && isSecondStack))) return stack;
    }
    const bool isTrayAffordable = StorehouseManager::canExpand() &&
                                  StorehouseManager::getNeedDia() <= UserData::getInstance()->getDiamond();
    // Without an overflow there is no need to sell ingredients, and a tray that the dia can pay
    // for makes room without a loss.
    if (!isOverflow || isTrayAffordable) return std::nullopt;
    // Sells the cheapest ingredient that is not needed; needed food would only be bought again.
    const auto isSpare = [&](const auto& stack) { return needs.spare(*stack.food) >= stack.num; };
    // Searches from the back, which finds the cheapest as long as the list puts the dearer food
    // first.
    const auto unneeded = std::find_if(stacks.rbegin(), stacks.rend(), isSpare);
    // If every stack is needed, the last selectable one goes all the same, because the overflow
    // has to end.
    return unneeded == stacks.rend() ? stacks.back() : *unneeded;
}

}  // namespace dov::autoplay
