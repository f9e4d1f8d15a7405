/*
 * Turns each mission spot into a row that writes its id to the first spot mission. The other slots
 * are not touched here.
 */
#include "game/debug/progress/MissionSubDebugScene.h"

#include "game/core/UserData.h"
#include "game/mission/MissionManager.h"

namespace dov {

bool MissionSubDebugScene::init() {
    const auto orderRow = [](const MissionSpot& order) {
        // Label and message are formatted now; the action needs only the id.
        return DebugRow{format("ID%d: %sにする", order.getId(), order.getName()),
                        [id = order.getId()] { UserData::getInstance()->setSpotMission1Id(id); },
                        format("サブオーダー1を%sにしました", order.getName())};
    };
    return DebugListScene::init(rowsOf(MissionManager::getMissionSpots(), orderRow),
                                {.fontSize = 18, .freeAbove = 90});
}

}  // namespace dov
