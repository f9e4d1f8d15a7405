/*
 * Builds a list whose first two rows switch the world mode flag in UserData and confirm it, while
 * the last two replace the scene with story 1 or 2 of its route.
 */
#include "game/debug/events/WorldModeDebugScene.h"

#include "game/core/UserData.h"
#include "game/ui/Routes.h"

namespace dov {

bool WorldModeDebugScene::init() {
    const DebugRows list{
        {"海外編をオンにする", [] { UserData::getInstance()->changeWorldModeFlag(true); },
         "海外編をオンにしました"},
        {"海外編をオフにする", [] { UserData::getInstance()->changeWorldModeFlag(false); },
         "海外編をオフにしました"},
        {"Mr.キンカー会話イベント", debug::leadsTo(routes::worldModeStory, 1)},
        {"Mr.キンカー会話イベント（アップデートユーザー）", debug::leadsTo(routes::worldModeStory, 2)},
    };
    return DebugListScene::init(list, upperIndexed);
}

}  // namespace dov
