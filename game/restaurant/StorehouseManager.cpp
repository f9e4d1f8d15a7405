/*
 * Divides the held foods into stacks, compares the number of stacks with the places, and turns
 * stacks into coins and experience. It keeps no state of its own: food counts come from
 * FoodManager and the Foods objects, the number of bought pages from UserData. A new page and a
 * sale each run in a transaction, whose function returns false to report failure.
 */
#include "game/restaurant/StorehouseManager.h"

#include <algorithm>

#include "game/core/FoodManager.h"
#include "game/core/UserData.h"
#include "game/progress/AchievementManager.h"
#include "game/restaurant/Events.h"
#include "game/restaurant/Expansion.h"

namespace dov {
namespace {

const std::vector<Expansion>& pagesForSale() { return masterTable<Expansion>("storehouse_slot.json"); }

int pagesBought() { return UserData::getInstance()->getStorehouseSlotLevel(); }

}  // namespace

std::vector<StorehouseManager::Stack> StorehouseManager::getFoodsForStorehouse() {
    return makeFoodsListForStorehouse(FoodManager::getInstance()->getHoldingResources(true));
}

std::vector<StorehouseManager::Stack> StorehouseManager::makeFoodsListForStorehouse(
    const std::vector<Foods*>& foods) {
    constexpr int highest = 99;
    std::vector<Stack> stacks;
    // A food with 250 pieces gives stacks of 99, 99 and 52; a food with none gives no stack.
    for (Foods* food : foods)
        for (int left = food->getOwnNum(); left > 0; left -= highest)
            stacks.push_back({food, std::min(left, highest)});
    return stacks;
}

int StorehouseManager::getPlaceNum() {
    constexpr int placesOnAPage = 12;
    // The first page needn't be bought: with two bought pages there are (2 + 1) * 12 = 36 places.
    return (pagesBought() + 1) * placesOnAPage;
}

bool StorehouseManager::isOverflow() {
    return FoodManager::getInstance()->getStorehouseCount() > getPlaceNum();
}

bool StorehouseManager::canExpand() { return pagesBought() < static_cast<int>(pagesForSale().size()); }

int StorehouseManager::getNeedDia() { return priceOfNext(pagesForSale(), pagesBought()); }

bool StorehouseManager::levelup() {
    return transaction([] { return canExpand() && UserData::getInstance()->changeStorehouseSlotLevelBy(1); });
}

bool StorehouseManager::sell(const std::vector<Stack>& stacks) {
    return transaction([&] {
        UserData& player = *UserData::getInstance();
        int64_t experience = 0;
        for (const auto& [food, num] : stacks) {
            // Checked stack by stack, after the earlier ones were taken off, so two stacks of one
            // food must both be covered by what is owned.
            if (food->getOwnNum() < num) return false;
            food->increaseNum(-num);
            // Widened before multiplying, so that a large sale can't overflow an int on the way to
            // `saturated`.
            experience += int64_t{food->getExpServe()} * num;
        }
        const int price = getPrice(stacks);
        AchievementManager::count("total_sell_coin", price);
        player.increaseCoin(price, static_cast<int>(stacks.size()), true);
        player.increaseExp(saturated(experience));
        afterCommit([] { events::storehouseSell.send(); });
        return true;
    });
}

int StorehouseManager::getPrice(const std::vector<Stack>& stacks) {
    int64_t price = 0;
    for (const auto& [food, num] : stacks) price += int64_t{food->getCoinServe()} * num;
    return saturated(price);
}

}  // namespace dov
