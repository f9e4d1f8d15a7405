#include "game/dog/DogFind.h"

namespace dov {

HomeItemId dogFind(const BonusBase::BonusData& drawn) {
    constexpr int carrot = 501;
    constexpr int highest = 20;
    HomeItemId found{drawn.itemId, drawn.num};
    // PENDING(home): JunkItemManager::getJunkItemRandomly, or getJunkItemRandomlyForAutoBonus
    if (found.id < 0 || found.id >= HomeItemId::anyJunkItem) found.id = carrot;
    if (found.num < 1 || found.num > highest) found.num = 1;
    return found;
}

}  // namespace dov
