#include "game/home/screens/HomeScene.h"

#include "engine/base/Format.h"
#include "engine/scene/Director.h"
#include "engine/scene/FadeTransition.h"
#include "game/app/CrashlyticsUtils.h"
#include "game/app/LocalizedString.h"
#include "game/app/SoundManager.h"
#include "game/core/UserData.h"
#include "game/core/tables/Layout.h"
#include "game/home/screens/SkyLayer.h"
#include "game/ui/AlertView.h"
#include "game/ui/Kit.h"
#include "game/ui/Routes.h"
#include "game/ui/characters/Character.h"
#include "game/ui/characters/Dog.h"
#include "game/ui/effects/LeafLayer.h"

namespace dov {
namespace {

constexpr float fadeTime = 0.35f;

// From behind to the front, below the layers of the scene base.
enum Depth { sky = 0, garden = 1, objects = 3, leaves = 6, buttons = 7 };

int homeNow() { return std::max(1, UserData::getInstance()->getLastUnlockedId()); }
std::string background(int home) { return format("images/illust_bg_home_%d.png", home); }

void leaveTo(ref<Scene> place) {
    director().replaceScene(FadeTransition::create(fadeTime, std::move(place)));
}

}  // namespace

HomeScene::HomeScene() { CrashlyticsUtils::logClassName(this); }

bool HomeScene::init() {
    if (!BaseScene::init()) return false;
    makePicture();
    makeButtons();
    showStatusHeader(true);
    return true;
}

void HomeScene::onEnter() {
    BaseScene::onEnter();
    SoundManager::playBGMHome(false);
}

void HomeScene::makePicture() {
    const int homeId = homeNow();
    const Property places = layout::read(format("json/home_position_%d.json", homeId));
    addChild(SkyLayer::create(homeId, true), sky);
    if (const ref<Sprite> ground = Sprite::create(background(homeId))) {
        ground->setPosition(visibleCenter);
        addChild(ground, garden);
        kit::picture(ground, format("images/illust_bg_home_%d_restaurant.png", homeId),
                     layout::point(places["restaurant"]));
    }
    // PENDING(home): buildings, visitors, floor items and bonuses; chef and dog then live lives of their own.
    const auto stand = [this](const auto& figure, Vec2 at) {
        if (!figure) return;
        figure->setPosition(at);
        addChild(figure, objects);
    };
    stand(Character::create(true), {330, 420});
    stand(Dog::create(true), {520, 360});
    addChild(LeafLayer::create(static_cast<int>(places["fluttering"].number())), leaves);
}

void HomeScene::makeButtons() {
    const auto button = [](const char* file, const std::function<ref<Scene>()>& place) {
        ref<MenuItemFile> made = MenuItemFile::create(file, [place](MenuItem&) { leaveTo(place()); });
        if (made) made->setAllowContinuousTap(true);
        return made;
    };
    const ref<Menu> row = Menu::create();
    float height = 0;
    for (const ref<MenuItemFile>& made : {
             button("images/home_btn_restaurant.png",
                    [] { return routes::restaurant(routes::Tab::cooking); }),
             button("images/home_btn_hunt.png", [] { return routes::map(); }),
             button("images/home_btn_shop.png", [] { return routes::shop(false); }),
         }) {
        if (!made) continue;
        height = std::max(height, made->size().height);
        row->add(made);
    }
    row->alignInRow(50);
    row->setPosition(visibleCenter.x, visibleOrigin.y + height * 0.75f);
    addChild(row, buttons);
}

void HomeScene::backKey() {
    const AlertView::Texts texts{LocalizedString("home_scene_app_kill_title", "アプリの終了"),
                                 LocalizedString("home_scene_app_kill_body", "アプリを終了しますか？"),
                                 LocalizedString("home_scene_app_kill_cancel", "キャンセル"),
                                 LocalizedString("home_scene_app_kill_ok", "終了する")};
    AlertView::showAlert(
        1, texts,
        [this](int index) {
            if (index == AlertView::second) return director().end();
            backKeyPending = false;
        },
        getHudLayer());
}

void routes::preloadHome() { pictures::preload({background(homeNow())}); }
ref<Scene> routes::home() { return Scene::with<HomeScene>(); }

}  // namespace dov
