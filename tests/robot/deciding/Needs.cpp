/*
 * Shares out the player's food among competing wishes in a single pass, made by the constructor.
 * Each wish takes from the same two counts, stock and stoves, and whatever they lack is broken
 * down: a dish into its ingredients, or into a missing recipe. Earlier wishes get first pick, so
 * the order of the calls is the priority. Afterwards `spare` and `canSpare` see only what is left.
 */
#include "tests/robot/deciding/Needs.h"

#include <algorithm>

#include "game/arena/CookingArenaManager.h"
#include "game/core/FoodManager.h"
#include "game/core/UserData.h"
#include "game/mission/MissionManager.h"
#include "game/progress/TutorialManager.h"
#include "game/progress/UnlockManager.h"
#include "game/restaurant/Cooking.h"
#include "game/restaurant/StoveManager.h"
#include "tests/robot/deciding/Lookups.h"

namespace dov::autoplay {
namespace {

const Foods& foodOf(int id) { return *FoodManager::getInstance()->getFood(id); }

}  // namespace

Needs::Needs() {
    // Foods with a count of zero get an entry too, because `at` throws for an id without one.
    for (const Foods* food : FoodManager::getInstance()->getAllResources())
        stock[food->getId()] = food->getOwnNum();
    for (const CookingGenre genre : cookingGenres) {
        for (const Stove* stove : StoveManager::getInstance()->getStoves(genre))
            if (const ref<Cooking> cooking = stove->getCooking()) ++onStoves[cooking->getFoods().getId()];
    }

    // After the last extra order the first one comes again. From then on extra orders are worth no more than
    // a spot order.
    const bool isStoryOver = UserData::getInstance()->getDidClearAllExtraOrder() == 1;
    if (!isStoryOver) askForOrder(lookups::storyType(), Urgency::order);
    // During the tutorial only the story's order reserves food.
    if (!TutorialManager::didFinishTutorial()) return;
    askForNewDishes();
    askForChefExam();
    for (int slot = 1; slot <= MissionManager::getInstance()->getSpotMissionNum(); ++slot)
        askForOrder(slot, Urgency::spotOrder);
    if (isStoryOver) askForOrder(lookups::storyType(), Urgency::spotOrder);
}

int Needs::spare(const Foods& food) const { return stock.at(food.getId()); }

bool Needs::canSpare(const std::vector<Foods::Stuff>& stuffs) const {
    return std::ranges::all_of(stuffs,
                               [this](const auto& each) { return stock.at(each.foodId) >= each.num; });
}

void Needs::askForOrder(int type, Urgency urgency) {
    const MissionBase* const order = MissionManager::getInstance()->getCurrentMission(type);
    if (order && askFor(order->getStuffs(), urgency)) readyOrders.push_back(type);
}

void Needs::askForNewDishes() {
    for (const Foods* dish : FoodManager::getInstance()->getAllDishes()) {
        // A dish already planned for an order will be cooked anyway, so it is not asked for twice.
        const bool isPlanned = std::ranges::count(dishesToCook, dish) > 0;
        if (dish->isNewForRecipe() && lookups::hasRecipeFor(dish->getId()) && !isPlanned)
            askForOneMore(*dish, Urgency::newDish);
    }
}

void Needs::askForChefExam() {
    if (!UnlockManager::isCookingArenaUnlocked()) return;
    ChefExams& exams = *CookingArenaManager::getInstance();
    const CookingArena* const exam = exams.getArena(exams.getNextRankId());
    if (!exam || exam->isCleared()) return;

    // One stage is drawn, so the largest number per dish is enough, not the sum: stages with 2 and
    // 3 of a dish need 3, not 5.
    std::map<int, int> most;
    for (const int stage : exam->getStageIds())
        for (const auto& [id, num] : exams.getStuffs(stage)) most[id] = std::max(most[id], num);
    std::vector<Foods::Stuff> dishes;
    for (const auto& [id, num] : most) dishes.push_back({id, num});
    if (askFor(dishes, Urgency::chefExam)) readyExam = exam;
}

bool Needs::askFor(const std::vector<Foods::Stuff>& stuffs, Urgency urgency) {
    // This must come before the loop, which empties the stock. Dishes on stoves are reserved but
    // do not count as there: with 3 needed, 1 in stock and 1 cooking, one more is asked for and
    // the result is false.
    const bool isThere = canSpare(stuffs);
    for (const auto& [id, num] : stuffs) {
        for (int i = 0; i < num; ++i) {
            if (stock[id] > 0) {
                --stock[id];
            } else if (onStoves[id] > 0) {
                --onStoves[id];
            } else {
                askForOneMore(foodOf(id), urgency);
            }
        }
    }
    return isThere;
}

void Needs::askForOneMore(const Foods& food, Urgency urgency) {
    if (!food.isDish()) return ingredients.push_back({&food, urgency});
    if (!lookups::hasRecipeFor(food.getId())) return recipes.push_back({&food, urgency});
    // The recursion ends at ingredients and missing recipes. If an ingredient is short, the dish
    // is not planned, but what was found for it stays reserved.
    if (askFor(food.getStuffs(), urgency)) dishesToCook.push_back(&food);
}

}  // namespace dov::autoplay
