/*
 * Builds the hall of the crossover exams: the backdrop with the chef, the footer, the banner, the
 * help button and one card for each exam that the manager knows. All of it is made once in init,
 * and the explanation follows when the enter transition is over. From here a card's tap leads on
 * to the start popup, while the footer's callback and backKey share one way out, to the home
 * scene.
 */
#include "game/arena/screens/crossover/CollaboCookingArenaScene.h"

#include "engine/app/Application.h"
#include "game/app/CrashlyticsUtils.h"
#include "game/app/GATracker.h"
#include "game/app/SoundManager.h"
#include "game/arena/CollaborationCookingArenaManager.h"
#include "game/arena/screens/crossover/CollaboCookingArenaCell.h"
#include "game/chase/screens/exam/ExamFooter.h"
#include "game/event/CollaborationManager.h"
#include "game/ui/ExplainOnce.h"
#include "game/ui/Kit.h"
#include "game/ui/Routes.h"
#include "game/ui/SceneChange.h"
#include "game/ui/TutorialPopup.h"
#include "game/ui/characters/Character.h"

namespace dov {
namespace {

constexpr Vec2 hallPlace{426, 641};
constexpr Vec2 chefPlace{207, 260};  // relative to the hall's picture
constexpr Vec2 bannerPlace{214, 921};
constexpr Vec2 helpPlace{511, 919};
constexpr Vec2 helpCaption{199, 32};
// Also sets how many exams init asks for. The places are 202 apart, and a card is 164 high, which
// leaves a gap of 38.
constexpr Vec2 cardPlaces[] = {{513, 761}, {513, 559}, {513, 357}};  // for exams 1, 2 and 3

void openCampaignPage() {
    GATracker::trackEvent(GATracker::Category::collaboration, "cooking_test_scene_banner", "tap_link", 1);
    openUrl(CollaborationManager::getInstance()->getLinkURL());
}

void showHelp() { TutorialPopup::create(TutorialPopup::crossoverExams)->show(); }

}  // namespace

ref<Scene> routes::crossoverExams() { return Scene::with<CollaboCookingArenaScene>(); }

CollaboCookingArenaScene::CollaboCookingArenaScene() { CrashlyticsUtils::logClassName(this); }

// If the base class fails, nothing is added and the failure is passed on.
bool CollaboCookingArenaScene::init() {
    if (!BaseScene::init()) return false;
    SoundManager::playBGMHome(false);
    Node* const hall = kit::picture(this, "images/limited/sarvenkol_cookingtest_bg.png", hallPlace);
    // The chef is a child of the hall's picture and moves with it. Without a character the hall
    // simply stays empty, as the result is tested before it is flipped.
    if (Character* const chef = kit::add(hall, Character::create(false), chefPlace)) chef->setFlippedX(true);
    addChild(ExamFooter::create("images/limited/sarvenkol_cookingtest_footer_bg.png",
                                ExamFooter::Words{"期間限定のシェフ試験\nに挑戦わん！", "ホーム"},
                                [this] { backKey(); }));
    showStatusHeader(false);

    kit::button(this, kit::plain("images/limited/sarvenkol_cookingtest_banner.png").repeating(), "",
                bannerPlace, openCampaignPage);
    Node* const help =
        kit::button(this, kit::plain("images/limited/sarvenkol_cookingtest_btn_tutorial.png").repeating(), "",
                    helpPlace, showHelp);
    kit::text(help, "コラボシェフ試験について", helpCaption, {.size = 25, .spacing = -1.1f});

    // Ids start at 1 and the array at 0, so exam 3 takes cardPlaces[2]. An id without an exam is
    // skipped and its place stays empty; the other cards do not move up.
    for (int id = 1; id <= std::ssize(cardPlaces); ++id) {
        if (const CookingArena* const exam = CollaborationCookingArenaManager::getInstance()->getArena(id))
            kit::add(this, CollaboCookingArenaCell::create(*exam), cardPlaces[id - 1]);
    }
    return true;
}

// Waiting for the end of the transition keeps the explanation from coming up over a scene that is
// still moving in.
void CollaboCookingArenaScene::onEnterTransitionDidFinish() {
    BaseScene::onEnterTransitionDidFinish();
    explainOnce(TutorialManager::crossoverExams);
}

void CollaboCookingArenaScene::backKey() { fadeTo(routes::home(), 0.5f); }

}  // namespace dov
