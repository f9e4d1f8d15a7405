#include "game/shop/ShopCoin.h"

#include <algorithm>

#include "engine/base/Format.h"
#include "game/core/UserData.h"
#include "game/core/tables/MasterTable.h"

namespace dov {

void ShopCoin::read(MasterColumns& columns) {
    columns("id", id)("name", name);
    contentId = id;
    do {
        const int home = static_cast<int>(packs.size());
        Pack& pack = packs.emplace_back();
        columns.optional(format("price_%d", home).c_str(), pack.price);
        columns.optional(format("num_%d", home).c_str(), pack.num);
    } while (packs.back().price > 0 && packs.back().num > 0);
    packs.pop_back();
    if (packs.empty()) leaveOut(table);
}

const ShopCoin::Pack& ShopCoin::getPack() const {
    // If the table has no entry for the player's farthest place, the last one is used, so that nothing is
    // sold for 0 dia.
    const auto home = static_cast<size_t>(UserData::getInstance()->getCurrentHomeId());
    return packs[std::min(home, packs.size() - 1)];
}

bool ShopCoin::handOver() const {
    const int flyingCoins = id <= 4 ? 5 * id : 5;
    return UserData::getInstance()->increaseCoin(getNum(), flyingCoins, false);
}

}  // namespace dov
