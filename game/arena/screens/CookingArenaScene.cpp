/*
 * Builds the screen that lists the open ordinary exams, with the hall, the dog, the chef and a
 * footer around it. A tap on a card opens CookingArenaStartPopup, which starts the exam; the back
 * button fades to home. The exams are read once, while the scene is built.
 */
#include "game/arena/screens/CookingArenaScene.h"

#include "game/app/CrashlyticsUtils.h"
#include "game/app/LocalizedString.h"
#include "game/app/SoundManager.h"
#include "game/arena/CookingArenaManager.h"
#include "game/arena/screens/CookingArenaCell.h"
#include "game/arena/screens/CookingArenaStartPopup.h"
#include "game/chase/screens/exam/ExamFooter.h"
#include "game/restaurant/screens/DogOnWindow.h"
#include "game/ui/ExplainOnce.h"
#include "game/ui/Routes.h"
#include "game/ui/SceneChange.h"
#include "game/ui/characters/Character.h"
#include "game/ui/paging/ListView.h"

namespace dov {
namespace {

constexpr Vec2 hallPlace{426, 641};
constexpr Vec2 dogPlace{185, 615};
constexpr Vec2 chefPlace{211, 351};
constexpr Rect listFrame{255, 202, 472, 806};
constexpr float rowHeight = 184;
constexpr Vec2 cardPlace{244, 82};  // relative to its row

}  // namespace

ref<Scene> routes::chefExams() { return Scene::with<CookingArenaScene>(); }

CookingArenaScene::CookingArenaScene() { CrashlyticsUtils::logClassName(this); }

bool CookingArenaScene::init() {
    if (!BaseScene::init()) return false;
    SoundManager::playBGMHome(false);
    kit::picture(this, "images/cookingtest_bg.png", hallPlace);
    showStatusHeader(false);
    // The scene still opens if the dog or the chef cannot be created.
    if (Node* const dog = kit::add(this, DogOnWindow::create(), dogPlace)) dog->setScale(0.64f);
    if (Character* const chef = kit::add(this, Character::create(false), chefPlace)) chef->setFlippedX(true);
    addExams();
    const ExamFooter::Words words{
        LocalizedString("cooking_arena_scene_footer", "最高の段位を目指して\n試験に挑戦わん！"),
        LocalizedString("cooking_arena_scene_back", "ホーム")};
    addChild(ExamFooter::create("images/cookingtest_footer_bg.png", words, [this] { backKey(); }));
    return true;
}

void CookingArenaScene::addExams() {
    const std::vector<CookingArena*> exams = CookingArenaManager::getInstance()->getAllResources();
    // The list keeps these callbacks after this method has returned, so each holds its own copy of
    // the vector. The pointers in it stay valid until the game restarts.
    const auto fill = [exams](Node& row, int index) {
        kit::add(&row, CookingArenaCell::create(*exams[index]), cardPlace);
    };
    const auto ask = [exams](int index) {
        SoundManager::playSE("sounds/6_se_select.mp3");
        CookingArenaStartPopup::create(*exams[index])->show();
    };
    const int count = static_cast<int>(exams.size());
    // Rows count from 0 and exam ids from 1: if exam 3 is next, row 2 is shown. This relies on the
    // open exams having consecutive ids in the table's order.
    kit::list(this, listFrame, {rowHeight, [count] { return count; }, fill, ask})
        ->showRow(CookingArenaManager::getInstance()->getNextRankId() - 1);
}

void CookingArenaScene::onEnterTransitionDidFinish() {
    BaseScene::onEnterTransitionDidFinish();
    // Waits for the end of the transition, so that the explanation does not open over a scene that
    // is still coming in.
    explainOnce(TutorialManager::chefExams);
}

void CookingArenaScene::backKey() { fadeTo(routes::home(), 0.5f); }

}  // namespace dov
