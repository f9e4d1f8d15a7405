/*
 * Turns each entry of the main order table into a row that stores the order's id as the current
 * main mission and confirms it by name.
 */
#include "game/debug/progress/MissionMainDebugScene.h"

#include "game/core/UserData.h"
#include "game/core/tables/MasterTable.h"
#include "game/mission/Mission.h"

namespace dov {

bool MissionMainDebugScene::init() {
    const auto orderRow = [](const Mission& order) {
        // The action keeps just the id, so it doesn't depend on the table entry later.
        return DebugRow{format("%d: %sにする", order.getId(), order.getName()),
                        [id = order.getId()] { UserData::getInstance()->setMainMissionId(id); },
                        format("メインオーダーを\n%sにしました", order.getName())};
    };
    return DebugListScene::init(rowsOf(masterTable<Mission>("mission_main.json"), orderRow),
                                {.fontSize = 18});
}

}  // namespace dov
