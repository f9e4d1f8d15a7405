#pragma once

#include <vector>

namespace dov {

class Foods;

/// The storehouse: foods stand there in stacks, twelve to a page, and pages are bought with dia. What comes
/// in is never turned away, but while there are more stacks than places the player can't go for more.
class StorehouseManager {
  public:
    /// Up to 99 of one food.
    struct Stack {
        Foods* food = nullptr;
        int num = 0;
    };
    /// Dishes first, and the dearest first.
    static std::vector<Stack> getFoodsForStorehouse();
    static std::vector<Stack> makeFoodsListForStorehouse(const std::vector<Foods*>& foods);

    /// How many stacks have their place.
    static int getPlaceNum();
    static bool isOverflow();

    static bool canExpand();
    /// Dia for the next page; 0 when there is no more.
    static int getNeedDia();
    /// One page more, for nothing. False when there is no more.
    static bool levelup();

    /// Coins for stacks. False when they are no longer there.
    static bool sell(const std::vector<Stack>& stacks);
    static int getPrice(const std::vector<Stack>& stacks);
};

}  // namespace dov
