/*
 * Lists two rows that push exam screens and two that act on the exams through their manager.
 */
#include "game/debug/events/CookingArenaDebugScene.h"

#include "game/arena/CookingArenaManager.h"
#include "game/debug/MenuActions.h"
#include "game/ui/Routes.h"

namespace dov {

bool CookingArenaDebugScene::init() {
    // The lambdas keep this pointer and ask it on each tap, so the foods given are those the
    // current exam needs then.
    CookingArenaManager* const exams = CookingArenaManager::getInstance();
    const DebugRows list{
        {"シェフ試験一覧画面", [] { director().pushScene(routes::chefExams()); }},
        {"挑戦中画面", [] { director().pushScene(routes::chefExamStage()); }},
        {"残り時間あと10秒に", [exams] { exams->changeLeftTime(10); }, "残り時間をあと10秒にしました"},
        {"必要な料理ゲット", [exams] { debug::giveFoods(exams->getCurrentStuffs()); },
         "必要な料理ゲットしました"},
    };
    return DebugListScene::init(list, indexed);
}

}  // namespace dov
