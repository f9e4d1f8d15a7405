#include "game/home/screens/LeaveHome.h"

#include "engine/scene/Director.h"
#include "game/home/HomeItemCommiter.h"
#include "game/ui/SceneChange.h"

namespace dov {

void leaveHome(const std::function<ref<Scene>()>& destination, float fadeSeconds) {
    if (director().isInTransition()) return;  // one tap can hit two overlapping objects
    HomeItemCommiter::getInstance()->commit();
    fadeTo(destination(), fadeSeconds);
}

}  // namespace dov
