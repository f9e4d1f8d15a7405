/*
 * Lays out the question popup from the subclass's texts and pictures.
 */
#include "game/chase/screens/exam/ExamStartPopup.h"

namespace dov {

bool ExamStartPopup::init(const Look& look) {
    if (!YesNoPopup::init({540, 514})) return false;
    kit::title(panel, look.title, {270, 472}, 36);
    // The icon is centred on the floor picture, so moving the floor moves both.
    kit::pictureInMiddle(kit::picture(panel, look.floorFile, {270, 337}), look.iconFile);
    kit::text(panel, look.question, {270, 207}, {.maxWidth = 490});
    addNo(look.cancel, {148, 88});
    addYes(look.start, {392, 88});
    return true;
}

}  // namespace dov
