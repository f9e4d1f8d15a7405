/*
 * Fills the shared start popup with the texts for the chosen exam and keeps a pointer to it, which
 * must stay valid until the player confirms.
 */
#include "game/chase/screens/exam/ArenaStartPopup.h"

#include "engine/base/Format.h"
#include "game/app/LocalizedString.h"
#include "game/chase/ArenaManager.h"
#include "game/chase/screens/exam/ArenaStageScene.h"

namespace dov {

bool ArenaStartPopup::init(Arena& chosen) {
    exam = &chosen;
    return ExamStartPopup::init(
        {"images/hunttest_start_floor.png", "images/hunttest_start_icon_test.png",
         LocalizedString("arena_start_popup_title", "挑戦スタート"),
         format(LocalizedString("arena_start_popup_desc", "「%s」のハンター試験に\n挑戦しますか？"),
                exam->getName()),
         LocalizedString("arena_start_popup_btn_cancel", "キャンセル"),
         LocalizedString("arena_start_popup_btn_ok", "出発")});
}

bool ArenaStartPopup::confirm() {
    const ref<Stage> stage = ArenaManager::getInstance()->getStage(exam->getId());
    // Without a stage nothing begins, and the exam keeps its "new" mark because that is only
    // cleared below.
    if (!stage) return false;
    if (exam->isNew()) exam->setIsNewOff();
    ArenaStageScene::start(stage, *exam);
    return true;
}

}  // namespace dov
