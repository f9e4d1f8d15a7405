/*
 * Plays the guild's introductory talk from a JSON file through EventTalkScene, and adds the
 * built-in friend when the talk ends.
 */
#include "game/guild/screens/HunterGuildNPCCharaEventScene.h"

#include "game/app/CrashlyticsUtils.h"
#include "game/app/LocalizedString.h"
#include "game/guild/HunterGuildManager.h"
#include "game/ui/Routes.h"

namespace dov {

ref<Scene> routes::guildStory() { return Scene::with<HunterGuildNPCCharaEventScene>(); }

HunterGuildNPCCharaEventScene::HunterGuildNPCCharaEventScene() { CrashlyticsUtils::logClassName(this); }

bool HunterGuildNPCCharaEventScene::init() {
    setChangeCostume(true);
    return EventTalkScene::init("hunter_guild_npc_event_text_data.json", 1,
                                LocalizedString("hunter_guild_npc_chara_event_scene_title", "助け合いの心！"),
                                Mood::cheerful);
}

void HunterGuildNPCCharaEventScene::endEvent() {
    // The friend is added before the base class ends the event, so whatever follows already finds
    // him in the guild.
    HunterGuildManager::getInstance()->addCpuUser();
    EventTalkScene::endEvent();
}

}  // namespace dov
