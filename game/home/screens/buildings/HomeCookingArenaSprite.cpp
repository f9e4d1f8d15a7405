/*
 * Sets up the exam hall's picture and name plate from the home's position table, and routes a tap
 * to one of two scenes.
 */
#include "game/home/screens/buildings/HomeCookingArenaSprite.h"

#include "game/app/LocalizedString.h"
#include "game/arena/CookingArenaManager.h"
#include "game/home/HomePosition.h"
#include "game/home/screens/LeaveHome.h"
#include "game/ui/Routes.h"

namespace dov {

bool HomeCookingArenaSprite::init(const HomePosition& places) {
    return HomeBuilding::init("images/illust_bg_home_cookingtest_%d.png", places.getCookingArenaIlluseId(),
                              {LocalizedString("home_cooking_arena_sprite_label", "試験"), 22,
                               places.getCookingArenaNamePositionData()});
}

void HomeCookingArenaSprite::enter() {
    playTapSound();
    // Whether a challenge is running is asked at the tap, not in init, so the answer is current.
    leaveHome(CookingArenaManager::getInstance()->inChallenge() ? routes::chefExamStage : routes::chefExams);
}

}  // namespace dov
