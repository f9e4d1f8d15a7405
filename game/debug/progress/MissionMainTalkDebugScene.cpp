/*
 * Lists the main orders by id and fades to the story of the tapped one. The player's current order
 * is not set here.
 */
#include "game/debug/progress/MissionMainTalkDebugScene.h"

#include "game/core/tables/MasterTable.h"
#include "game/mission/Mission.h"
#include "game/ui/Routes.h"
#include "game/ui/SceneChange.h"

namespace dov {

bool MissionMainTalkDebugScene::init() {
    return DebugListScene::init(rowsOf(masterTable<Mission>("mission_main.json"), [](const Mission& order) {
        // The story's route is requested at the tap, not for every row in advance.
        const auto play = [id = order.getId()] { fadeTo(routes::missionStory(id, false), 0.2f); };
        return DebugRow{format("Mission ID: %d", order.getId()), play};
    }));
}

}  // namespace dov
