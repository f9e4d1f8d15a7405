#include "game/home/screens/LeaveHome.h"

#include "engine/scene/Director.h"
#include "engine/scene/FadeTransition.h"
#include "game/home/HomeItemCommiter.h"

namespace dov {

void leaveHome(const std::function<ref<Scene>()>& destination, float fadeSeconds) {
    if (director().isInTransition()) return;  // one finger can tap two things that overlap
    HomeItemCommiter::getInstance()->commit();
    director().replaceScene(FadeTransition::create(fadeSeconds, destination()));
}

}  // namespace dov
