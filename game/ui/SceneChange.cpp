#include "game/ui/SceneChange.h"

#include "engine/scene/Director.h"
#include "engine/scene/FadeTransition.h"
#include "game/ui/effects/MyTransition.h"

namespace dov {

void fadeTo(const ref<Scene>& next, float seconds) {
    director().replaceScene(FadeTransition::create(seconds, next));
    MyTransition::preload();  // the next change may use the circle
}

void circleTo(const ref<Scene>& next, float seconds) {
    director().replaceScene(MyTransition::create(seconds, next));
}

}  // namespace dov
