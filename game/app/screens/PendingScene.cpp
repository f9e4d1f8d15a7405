/*
 * Fills a placeholder screen with the dog, a sentence about the place that isn't ready and an OK
 * button, which runs the same backKey() as the back key.
 */
#include "game/app/screens/PendingScene.h"

#include "engine/base/Format.h"
#include "engine/scene/ColorLayer.h"
#include "engine/scene/Director.h"
#include "engine/scene/FadeTransition.h"
#include "game/app/LocalizedString.h"
#include "game/ui/Kit.h"
#include "game/ui/Routes.h"
#include "game/ui/characters/Dog.h"

namespace dov {

bool PendingScene::init(const std::string& place) {
    if (!BaseScene::init()) return false;
    addChild(ColorLayer::create(Color{253, 243, 221}), -1);
    if (const ref<Dog> dog = Dog::create(false)) {
        dog->setPosition(visibleCenter + Vec2{0, 190});
        addChild(dog);
    }
    const std::string text =
        LocalizedString("pending_scene_body", "%sは、ただいま準備中だわん！\nもうすこし待ってほしいわん。");
    // `place` fills the `%s` of the text, so a translation needs that mark to name the place.
    kit::text(this, format(text, place), visibleCenter + Vec2{0, 60}, 30);
    kit::okButton(this, visibleCenter - Vec2{0, 80}, [this] { backKey(); });
    return true;
}

void PendingScene::backKey() { director().replaceScene(FadeTransition::create(0.5f, routes::home())); }

}  // namespace dov
