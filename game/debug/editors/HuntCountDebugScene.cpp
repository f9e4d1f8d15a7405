/*
 * Makes one row with a count stepper for each hunting tool that the manager returns; the cells do
 * the editing.
 */
#include "game/debug/editors/HuntCountDebugScene.h"

#include "game/debug/editors/HuntCountDebugCell.h"
#include "game/hunt/HuntItemManager.h"

namespace dov {

bool HuntCountDebugScene::init() {
    return DebugListScene::init(
        rowsOf(HuntItemManager::getInstance()->getAllResources(), cellRow<HuntCountDebugCell, HuntItem>));
}

}  // namespace dov
