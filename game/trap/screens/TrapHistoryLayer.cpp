/*
 * Reads the stored trap results once and hands them to the shared list popup, which shows each as
 * a history cell.
 */
#include "game/trap/screens/TrapHistoryLayer.h"

#include "game/app/LocalizedString.h"
#include "game/trap/TrapHistoryManager.h"
#include "game/trap/screens/TrapHistoryCell.h"
#include "game/ui/Kit.h"
#include "game/ui/paging/ListView.h"

namespace dov {

bool TrapHistoryLayer::init() {
    // The row functions keep their own copy or count of this list, because the local one is gone
    // when init returns. Results stored later don't appear in an open list.
    const std::vector<TrapHistory> history = TrapHistoryManager::getAllResources();
    return TrapListPopup::init("images/hunt_trap_history_bg.png",
                               LocalizedString("trap_history_layer_title", "罠の履歴"),
                               LocalizedString("trap_history_layer_desc", "チェック時間ごとの履歴が見れるよ"),
                               {.height = 140,
                                .count = [count = static_cast<int>(history.size())] { return count; },
                                .fill =
                                    [history](Node& row, int index) {
                                        kit::add(&row, TrapHistoryCell::create(history[index]), {320, 63});
                                    }});
}

}  // namespace dov
