/*
 * Plays a short logo animation and then fades to the home scene. The scene is built with the logo
 * just above the visible area, and entering it starts a timer of half a second. The animation then
 * drops the logo, plays the sound as it lands, squashes it and lets it spring back.
 */
#include "game/app/screens/CompanyLogoScene.h"

#include "engine/scene/Director.h"
#include "engine/scene/Timers.h"
#include "game/app/SoundManager.h"
#include "game/ui/Kit.h"
#include "game/ui/Routes.h"
#include "game/ui/SceneChange.h"

namespace dov {

ref<Scene> CompanyLogoScene::createScene() {
    ref<Scene> scene = Scene::with<CompanyLogoScene>();
    SoundManager::preloadSECompany();
    return scene;
}

bool CompanyLogoScene::init() {
    if (!ColorLayer::init(colors::white)) return false;
    const float top = director().visibleOrigin().y + director().visibleSize().height;
    logoSprite = kit::picture(this, "dummy_images/logo-sm.png", {director().visibleCenter().x, top});
    // The anchor at the bottom edge puts the whole logo above the screen and makes the squash
    // press it down onto that edge.
    if (logoSprite) logoSprite->setAnchor({0.5f, 0});
    return true;
}

void CompanyLogoScene::onEnter() {
    ColorLayer::onEnter();
    timers().once("startAnimation", 0.5, [this] { startAnimation(); });
}

void CompanyLogoScene::startAnimation() {
    const auto leave = call([] { fadeTo(routes::home(), 1); });
    // Without a picture there is nothing to animate, but the scene must still lead on.
    if (!logoSprite) return static_cast<void>(run(leave));
    // The position is that of the bottom edge, so a logo 200 high must end 100 below the centre to
    // look centred.
    const Vec2 middle = director().visibleCenter() - Vec2{0, logoSprite->size().height / 2};
    logoSprite->run(sequence(
        moveTo(0.15f, middle), call([] { SoundManager::playSE("sounds/se_company.mp3"); }),
        scaleTo(0.1f, 1.25f, 0.5f), scaleTo(0.4f, 1).ease(ease::elasticOut(0.3f)), delay(0.5f), leave));
}

}  // namespace dov
