#pragma once

#include <vector>

#include "game/core/tables/MasterTable.h"

namespace dov {

/// Stoves and pages of the storehouse are bought one after the other, for dia: the price of one of them.
struct Expansion {
    int level = 0;  // which the player has with it
    int price = 0;
    void read(MasterColumns& columns) { columns("id", level)("price", price); }
};

/// What the next one costs at a level; 0 when there is no more.
inline int priceOfNext(const std::vector<Expansion>& expansions, int level) {
    const Expansion* next = findRecord(expansions, &Expansion::level, level + 1);
    return next ? next->price : 0;
}

}  // namespace dov
