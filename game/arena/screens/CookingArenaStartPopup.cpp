/*
 * Asks the player to confirm an exam and then starts it. init() keeps the exam's id and fills in
 * the texts; confirm() passes that id to the series from exams() and moves on to stageScene(). A
 * subclass overrides these two together to serve another series.
 */
#include "game/arena/screens/CookingArenaStartPopup.h"

#include "engine/base/Format.h"
#include "game/app/LocalizedString.h"
#include "game/arena/CookingArenaManager.h"
#include "game/ui/Routes.h"
#include "game/ui/SceneChange.h"

namespace dov {

bool CookingArenaStartPopup::init(const CookingArena& exam) {
    arenaId = exam.getId();
    // The %s takes the exam's name, so a translation has to keep it.
    const std::string question =
        LocalizedString("cooking_arena_start_popup_desc",
                        "「%s」のシェフ試験に\n挑戦しますか？\n（時間切れまで変更はできません）");
    return ExamStartPopup::init(
        {"images/cookingtest_start_floor.png", "images/cookingtest_start_icon_test.png",
         LocalizedString("cooking_arena_start_popup_title", "挑戦スタート"), format(question, exam.getName()),
         LocalizedString("cooking_arena_start_popup_btn_cancel", "キャンセル"),
         LocalizedString("cooking_arena_start_popup_btn_ok", "挑戦する")});
}

ChefExams& CookingArenaStartPopup::exams() const { return *CookingArenaManager::getInstance(); }

ref<Scene> CookingArenaStartPopup::stageScene() const { return routes::chefExamStage(); }

bool CookingArenaStartPopup::confirm() {
    // Has to come before stageScene(): routes::chefExamStage() looks for a running exam and falls
    // back to the list if there is none. If the start is refused, the scene does not change.
    if (!exams().start(arenaId)) return false;
    circleTo(stageScene(), 2);
    return true;
}

}  // namespace dov
