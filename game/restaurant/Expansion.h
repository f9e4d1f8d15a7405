#pragma once

#include <vector>

#include "game/core/tables/MasterTable.h"

namespace dov {

/// The price in dia of one more stove or storehouse page. Each purchase raises the level by one.
struct Expansion {
    int level = 0;  // after the purchase
    int price = 0;
    void read(MasterColumns& columns) { columns("id", level)("price", price); }
};

/// The next price at a level; 0 when there is nothing more to buy.
inline int priceOfNext(const std::vector<Expansion>& expansions, int level) {
    const Expansion* next = findRecord(expansions, &Expansion::level, level + 1);
    return next ? next->price : 0;
}

}  // namespace dov
