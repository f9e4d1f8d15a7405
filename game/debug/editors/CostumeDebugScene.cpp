/*
 * Lists the costumes with their id and whether the player has them. A tap goes to toggleOwned,
 * which changes the costume, reports it and reloads the table, so that describe builds the cells
 * with the new state.
 */
#include "game/debug/editors/CostumeDebugScene.h"

#include "game/core/CostumeManager.h"
#include "game/ui/paging/ListView.h"

namespace dov {

bool CostumeDebugScene::init() {
    return DebugListScene::init(
        rowsOf(CostumeManager::getInstance()->getAllResources(), [this](Costume* costume) {
            return DebugRow{.label = costume->getName(),
                            .action = [this, costume] { toggleOwned(*costume); },
                            .cell = [this, costume] { return describe(*costume); }};
        }));
}

// Adds only the id and the owned state; the name comes from the row's label.
ref<Node> CostumeDebugScene::describe(const Costume& costume) const {
    ref<Node> cell = Node::create();
    debug::text(*cell, format("%d:", costume.getCostumeId()), {20, DebugCell::middle}, {15, debug::fromLeft});
    debug::text(*cell, costume.isOwn() ? "所持" : "未所持", {visibleSize.width - 50, DebugCell::middle},
                {20});
    return cell;
}

void CostumeDebugScene::toggleOwned(Costume& costume) {
    if (costume.isOwn()) {
        costume.removeForDebug();
        debug::tell(format("%sを未所持にしました", costume.getName()));
    } else {
        costume.buy();
        debug::tell(format("%sを所持にしました", costume.getName()));
    }
    // The cells hold fixed text, so without a reload they would go on showing the old state.
    getTableView()->reload();
}

}  // namespace dov
