/*
 * Turns a drawn table entry into an item; a negative id, or junk when none can be drawn, becomes a
 * carrot.
 */
#include "game/dog/DogFind.h"

namespace dov {

HomeItemId dogFind(const BonusBase::BonusData& drawn, JunkItem* (JunkItemManager::*drawJunk)()) {
    constexpr int carrot = 501;
    constexpr int highest = 20;
    HomeItemId found{drawn.itemId, drawn.num};
    if (found.id < 0) found.id = carrot;
    if (found.id >= HomeItemId::anyJunkItem) {
        const JunkItem* junk = (JunkItemManager::getInstance()->*drawJunk)();
        found.id = junk ? HomeItemId::ofJunkItem(junk->getId()) : carrot;
    }
    // 1 to 20 are kept, while 0 and 21 both become 1.
    if (found.num < 1 || found.num > highest) found.num = 1;
    return found;
}

}  // namespace dov
