/*
 * Draws the restaurant of the given home, hangs the cooking gauge on it, and leads a tap to the
 * cooking tab.
 */
#include "game/home/screens/buildings/HomeRestaurantIcon.h"

#include "engine/base/Format.h"
#include "game/home/HomePosition.h"
#include "game/home/screens/LeaveHome.h"
#include "game/home/screens/buildings/HomeCookingTimer.h"
#include "game/ui/Routes.h"

namespace dov {

bool HomeRestaurantIcon::init(int homeId, const HomePosition& places) {
    // Skips HomeBuilding::init, which takes a NamePlate, as the restaurant carries no name.
    if (!Sprite::init(format("images/illust_bg_home_%d_restaurant.png", homeId))) return false;
    // A gauge that can't be created is left out, and the building appears without it.
    if (const ref<HomeCookingTimer> timer = HomeCookingTimer::create()) {
        timer->setPosition(places.getRestaurantGagePositionData());
        addChild(timer);
    }
    return true;
}

void HomeRestaurantIcon::enter() {
    playTapSound();
    leaveHome([] { return routes::restaurant(routes::Tab::cooking); });
}

}  // namespace dov
