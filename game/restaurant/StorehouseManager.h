#pragma once

#include <vector>

namespace dov {

class Foods;

/// The storehouse: foods are kept in stacks, twelve to a page, and more pages are sold for dia. New food is
/// always accepted, but while there are more stacks than places, the player can't go hunting for more.
class StorehouseManager {
  public:
    /// Up to 99 pieces of one food.
    struct Stack {
        Foods* food = nullptr;
        int num = 0;
    };
    /// First dishes, then other foods, each from expensive to cheap.
    static std::vector<Stack> getFoodsForStorehouse();
    static std::vector<Stack> makeFoodsListForStorehouse(const std::vector<Foods*>& foods);

    /// The number of stacks that the storehouse has room for.
    static int getPlaceNum();
    static bool isOverflow();

    static bool canExpand();
    /// Dia for the next page; 0 when there is no more.
    static int getNeedDia();
    /// Adds a page without payment. False when there are no more pages.
    static bool levelup();

    /// Sells stacks for coins and experience. False when they are no longer there.
    static bool sell(const std::vector<Stack>& stacks);
    static int getPrice(const std::vector<Stack>& stacks);
};

}  // namespace dov
