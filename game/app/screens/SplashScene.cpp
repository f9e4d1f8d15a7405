/*
 * Shows the splash picture and leaves it in one of two ways: a timer that fades to the title
 * screen, or the minigame after three taps on the pheasant. On Android, the caution and the timer
 * wait until the logo has faded; elsewhere they start at once. Both ways share isMinigameStarted,
 * which turns the timer's step into nothing once the pheasant is on its way.
 */
#include "game/app/screens/SplashScene.h"

#include "engine/app/Application.h"
#include "engine/graphics/Pictures.h"
#include "engine/scene/Director.h"
#include "engine/scene/Timers.h"
#include "game/app/CrashlyticsUtils.h"
#include "game/app/LocalizedString.h"
#include "game/app/screens/SplashGameScene.h"
#include "game/ui/Kit.h"
#include "game/ui/Routes.h"
#include "game/ui/SceneChange.h"

namespace dov {
namespace {

constexpr const char* backdrop = "images/splash_bg.png";
constexpr const char* ground = "images/splash_floor.png";
constexpr Color textColor{153, 85, 19};
constexpr float fadeTime = 0.3f;
constexpr int tapsToHiddenGame = 3;

}  // namespace

SplashScene::SplashScene() { CrashlyticsUtils::logClassName(this); }

void SplashScene::preload() { pictures::preload({backdrop, ground}); }

bool SplashScene::init() {
    if (!Layer::init()) return false;
    kit::picture(this, backdrop, director().visibleCenter());
    kit::picture(this, ground, {426, 126});
    kit::picture(this, "images/splash_character.png", {418, 311});
    pheasantSprite = kit::picture(this, "images/splash_pheasant.png", {581, 271});

    if (platform() == Platform::android) {
        showLogo();
    } else {
        showCaution();
        setScheduleForMoveTop();
    }
    touch().began = [this](const Touch& t) {
        // Tests for null here because the picture may be missing; startMinigameAnimation() relies
        // on this and uses the sprite unchecked.
        if (pheasantSprite && pheasantSprite->bounds().contains(t.in(*this))) tapPheasant();
        return false;
    };
    timers().once("PreloadStart", 0.1, routes::preloadStart);  // delayed, so that this screen appears sooner
    return true;
}

// The logo takes 1.5 + 0.3 = 1.8 s, then the 1 s timer starts, so the fade to the title begins
// after about 2.8 s. Without the logo picture, the scene itself runs `next`; otherwise the splash
// screen would never move on.
void SplashScene::showLogo() {
    const auto next = call([this] {
        showCaution();
        setScheduleForMoveTop();
    });
    if (Sprite* const logo =
            kit::picture(this, "images/splash_logo.png", {director().visibleCenter().x, 732})) {
        logo->run(sequence(delay(1.5f), fadeOut(fadeTime), next));
    } else {
        run(next);
    }
}

void SplashScene::showCaution() {
    const auto show = [this](const std::string& text, Vec2 at, float size) {
        Label* const label = kit::text(this, text, at, size, textColor);
        label->setOpacity(0);
        label->run(fadeIn(fadeTime));
    };
    show(LocalizedString("splash_scene_caution_title", "※ご注意"), {418, 817}, 50);
    show(LocalizedString("splash_scene_caution_body",
                         "実際のハントは\n狩猟関係法令を守って\n正しく行うわん！"),
         {425, 670}, 32);
}

void SplashScene::setScheduleForMoveTop() {
    timers().once("MoveToHome", 1, [this] {
        // The flag is read when the timer fires, so taps made during that second still count.
        if (!isMinigameStarted) fadeTo(routes::start(), 0.3f);
    });
}

void SplashScene::tapPheasant() {
    // Taps one and two return here, the third goes on, and later ones stop at the flag, so the
    // animation starts once.
    if (++tapCount < tapsToHiddenGame || isMinigameStarted) return;
    isMinigameStarted = true;
    startMinigameAnimation();
}

void SplashScene::startMinigameAnimation() {
    const float outside =
        director().visibleOrigin().x + director().visibleSize().width + pheasantSprite->size().width;
    // Takes 0.3 + 0.3 + 0.5 = 1.1 s, longer than the 1 s timer, which can therefore fire in the
    // middle; only isMinigameStarted keeps it from fading to the title.
    pheasantSprite->run(sequence(jumpBy(0.3f, {}, 50, 1), delay(0.3f),
                                 moveTo(0.5f, {outside, pheasantSprite->position().y}),
                                 call([] { director().replaceScene(Scene::with<SplashGameScene>()); })));
}

ref<Scene> routes::splash() { return Scene::with<SplashScene>(); }

}  // namespace dov
