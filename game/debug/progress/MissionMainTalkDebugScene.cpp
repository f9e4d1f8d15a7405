#include "game/debug/progress/MissionMainTalkDebugScene.h"

#include "engine/scene/FadeTransition.h"
#include "game/core/tables/MasterTable.h"
#include "game/mission/Mission.h"
#include "game/ui/Routes.h"

namespace dov {

bool MissionMainTalkDebugScene::init() {
    return DebugListScene::init(rowsOf(masterTable<Mission>("mission_main.json"), [](const Mission& order) {
        const auto play = [id = order.getId()] {
            director().replaceScene(FadeTransition::create(0.2f, routes::missionStory(id, false)));
        };
        return DebugRow{format("Mission ID: %d", order.getId()), play};
    }));
}

}  // namespace dov
