#include "game/home/screens/LeaveHome.h"

#include "engine/scene/Director.h"
#include "game/home/HomeItemCommiter.h"
#include "game/ui/SceneChange.h"

namespace dov {

void leaveHome(const std::function<ref<Scene>()>& destination, float fadeSeconds) {
    if (director().isInTransition()) return;  // one finger can tap two things that overlap
    HomeItemCommiter::getInstance()->commit();
    fadeTo(destination(), fadeSeconds);
}

}  // namespace dov
