/*
 * Builds a screen from a background picture, a confetti layer and a column of four text buttons,
 * each tied to a lambda that runs on a tap. Two of the buttons leave for the home through a
 * transition; the other two start an effect on this screen.
 */
#include "game/debug/benches/PlaygroundDebugScene.h"

#include "engine/widget/Menu.h"
#include "game/ui/Kit.h"
#include "game/ui/MenuItemFlat.h"
#include "game/ui/Routes.h"
#include "game/ui/SceneChange.h"
#include "game/ui/effects/ConfettiLayer.h"
#include "game/ui/effects/HomeLeafSprite.h"

namespace dov {

bool PlaygroundDebugScene::init() {
    constexpr Color sky{150, 210, 245};  // the picture has no sky of its own
    if (!DebugScreen::init(sky)) return false;
    kit::picture(this, "images/illust_bg_home_1.png", visibleCenter);
    // Made before the buttons, because one of them captures this pointer.
    ConfettiLayer* const confetti = kit::add(this, ConfettiLayer::create(), visibleCenter, 10000);
    confetti->setSize({640, 400});

    const Button buttons[] = {
        {"テスト", [] { circleTo(routes::home(), 2); }},
        {"ベジェ", [this] { hoge(); }},
        {"紙吹雪", [confetti] { confetti->startAnimation(); }},
        {"Refresh", [] { fadeTo(routes::home(), 0.2f); }},
    };
    Menu* const column = kit::add(this, Menu::create(), visibleCenter, 100);
    // Each handler takes its own copy of `tapped`, because the array is gone once init returns and
    // taps come later.
    for (const Button& button : buttons)
        column->add(MenuItemFlat::create(button.words, [tapped = button.tapped](MenuItem&) { tapped(); }));
    column->alignInColumn(20);

    kit::text(this, "毎日友達が登録した\n食材がもらえるわん！", {visibleCenter.x, 207},
              {.size = 80,
               .color = colors::white,
               .maxWidth = visibleSize.width - 30,
               .outline = {61, 109, 18},
               .outlineWidth = 5});
    return true;
}

void PlaygroundDebugScene::hoge() {
    const ref<HomeLeafSprite> leaf = HomeLeafSprite::create(3);
    // If no leaf could be made, the tap has no effect.
    if (!leaf) return;
    addChild(leaf);
    leaf->startAnimation();
}

}  // namespace dov
