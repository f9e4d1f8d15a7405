/*
 * Shows a plain curtain, changes the costumes behind it and moves on to the home scene. The work
 * waits for the end of the enter transition, when the curtain covers the screen.
 */
#include "game/arena/screens/wardrobe/CostumeChangeScene.h"

#include "engine/graphics/Pictures.h"
#include "engine/scene/ColorLayer.h"
#include "engine/scene/Director.h"
#include "engine/scene/Timers.h"
#include "game/app/LocalizedString.h"
#include "game/core/CostumeManager.h"
#include "game/ui/Kit.h"
#include "game/ui/Routes.h"
#include "game/ui/SceneChange.h"

namespace dov {

ref<Scene> routes::costumeChange() { return Scene::with<CostumeChangeScene>(); }

bool CostumeChangeScene::init() {
    constexpr Color curtain{211, 140, 69};
    if (!Layer::init()) return false;
    addChild(ColorLayer::create(curtain));
    kit::text(this, LocalizedString("costume_change_scene", "着替え中・・・"), director().visibleCenter(), 40,
              colors::white);
    return true;
}

void CostumeChangeScene::onEnterTransitionDidFinish() {
    Layer::onEnterTransitionDidFinish();
    // Drops cached pictures before the change.
    pictures::purge();
    CostumeManager::getInstance()->changeCostume();
    // The home scene is created when the timer fires, after changeCostume, so it is built with the
    // new costumes.
    timers().once("moveToHome", 2, [] { fadeTo(routes::home(), 0.2f); });
}

}  // namespace dov
