/*
 * Supplies the shared building class with the picture, label and label position of the exam hall,
 * and on a tap plays the sound and fades to the hunter exams.
 */
#include "game/home/screens/buildings/HomeArenaSprite.h"

#include "game/app/LocalizedString.h"
#include "game/home/HomePosition.h"
#include "game/home/screens/LeaveHome.h"
#include "game/ui/Routes.h"

namespace dov {

bool HomeArenaSprite::init(const HomePosition& places) {
    return HomeBuilding::init(
        "images/illust_bg_home_hunttest_%d.png", places.getArenaIlluseId(),
        {LocalizedString("home_arena_sprite_label", "試験"), 22, places.getArenaNamePositionData()});
}

void HomeArenaSprite::enter() {
    playTapSound();
    leaveHome(routes::hunterExams);
}

}  // namespace dov
