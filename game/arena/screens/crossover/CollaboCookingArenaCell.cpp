/*
 * Builds a crossover exam's card with the help of examCard, and opens the start popup when it is
 * tapped. The cell stores only a pointer to the exam, so the exam must outlive it.
 */
#include "game/arena/screens/crossover/CollaboCookingArenaCell.h"

#include "game/app/SoundManager.h"
#include "game/arena/screens/ExamCard.h"
#include "game/arena/screens/crossover/CollaboCookingArenaStartPopup.h"

namespace dov {

bool CollaboCookingArenaCell::init(const CookingArena& shown) {
    exam = &shown;
    const kit::Skin skin = examCard::skinOf(shown);
    if (!NineSlice::init(skin.file, skin.cut, skin.center, examCard::size)) return false;
    examCard::fill(this, shown, shown.getDesc(), {372, 160});
    return true;
}

void CollaboCookingArenaCell::onTouchEnded(const Touch& touch) {
    // The base class handles the touch before isTapped is read; a touch that is no tap ends here
    // without a sound.
    TouchableScale9Sprite::onTouchEnded(touch);
    if (!isTapped) return;
    SoundManager::playSE("sounds/6_se_select.mp3");
    CollaboCookingArenaStartPopup::create(*exam)->show();
}

}  // namespace dov
