/*
 * Makes one row for each junk item that the manager returns; the cell handles the tap itself.
 */
#include "game/debug/editors/JunkItemDebugScene.h"

#include "game/debug/editors/JunkItemDebugCell.h"
#include "game/home/JunkItemManager.h"

namespace dov {

bool JunkItemDebugScene::init() {
    return DebugListScene::init(
        rowsOf(JunkItemManager::getInstance()->getAllResources(), cellRow<JunkItemDebugCell, JunkItem>));
}

}  // namespace dov
