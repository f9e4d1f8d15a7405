/*
 * Shows a junk item's id, name and current number, and puts one on the home floor when touched.
 */
#include "game/debug/editors/JunkItemDebugCell.h"

#include "game/home/HomeFloorItem.h"
#include "game/home/JunkItem.h"

namespace dov {

bool JunkItemDebugCell::init(const JunkItem& shown) {
    item = &shown;
    addText(format("id:%d", item->getId()), 15, 80);
    addText(item->getName(), 100, width() - 240);
    addText(ownedText(item->getCurrentNum()), width() - 130, 125)->setName("ownNum");
    return true;
}

void JunkItemDebugCell::touched() {
    // Converts the junk item's id to a home item id, which is what the floor takes.
    HomeFloorItem().increaseItem({HomeItemId::ofJunkItem(item->getId()), 1});
    debug::tell(format("ホームに%sを置きました", item->getName()));
}

}  // namespace dov
