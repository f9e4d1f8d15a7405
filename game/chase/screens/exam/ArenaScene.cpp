/*
 * Shows the exams as a scrolling list between a hall with two figures and a footer. A tap on a row
 * opens the start popup for that exam, which leads on to the run itself. The footer's button and
 * the back key share one way home. Tutorial and advertisement wait until the transition into the
 * scene has ended.
 */
#include "game/chase/screens/exam/ArenaScene.h"

#include "engine/scene/Director.h"
#include "game/app/CrashlyticsUtils.h"
#include "game/app/SoundManager.h"
#include "game/chase/ArenaManager.h"
#include "game/chase/screens/exam/ArenaCell.h"
#include "game/chase/screens/exam/ArenaStartPopup.h"
#include "game/chase/screens/exam/ExamFooter.h"
#include "game/home/screens/SkyLayer.h"
#include "game/services/AdManager.h"
#include "game/ui/ExplainOnce.h"
#include "game/ui/Routes.h"
#include "game/ui/SceneChange.h"
#include "game/ui/characters/Character.h"
#include "game/ui/characters/Dog.h"
#include "game/ui/paging/ListView.h"

namespace dov {
namespace {

constexpr float hallBehindFooter = 30;
constexpr Vec2 chefPlace{211, 351};
constexpr Vec2 dogPlace{187, 592};
constexpr Rect listFrame{273, 202, 472, 806};
constexpr float rowHeight = 184;
constexpr Vec2 cardPlace{244, 82};  // relative to the card's row

// Drawing order from back to front. The figures share the hall's depth and are added after it, so
// they stand in front of it.
enum Depth { ofSky, ofHall, ofList, ofFooter };

}  // namespace

ref<Scene> routes::hunterExams() { return Scene::with<ArenaScene>(); }

ArenaScene::ArenaScene() { CrashlyticsUtils::logClassName(this); }

bool ArenaScene::init() {
    // Made before the base is set up, so that a missing footer fails the scene early; its height
    // is also needed to place the hall.
    const auto footer =
        ExamFooter::create("images/hunttest_footer_bg.png", ExamFooter::usualWords(), [this] { backKey(); });
    if (!footer || !BaseScene::init()) return false;
    SoundManager::playBGMHome(false);
    addChild(SkyLayer::create(1, false), ofSky);
    addChild(footer, ofFooter);
    Node* const hall = kit::picture(this, "images/hunttest_bg.png",
                                    {visibleCenter.x, footer->size().height - hallBehindFooter});
    // Anchored at its lower edge, which thus lies 30 below the footer's top and leaves no gap
    // between them.
    hall->setAnchor({0.5f, 0});
    hall->setZ(ofHall);
    showStatusHeader(false);
    addFigures();
    addExams();
    return true;
}

void ArenaScene::addFigures() {
    if (Character* const chef = kit::add(this, Character::create(true), chefPlace, ofHall))
        chef->setFlippedX(true);
    if (Dog* const dog = kit::add(this, Dog::create(true), dogPlace, ofHall)) {
        dog->setFlippedX(true);
        dog->setScale(0.8f);
        dog->playSection("sleep", true);
    }
}

void ArenaScene::addExams() {
    // The closures below each hold their own copy of this vector, since they run long after this
    // method has returned. The copies hold pointers, so the exams themselves must outlive the
    // list.
    const std::vector<Arena*> exams = ArenaManager::getInstance()->getAllResources();
    ListView* const list = kit::list(
        this, listFrame,
        {.height = rowHeight,
         .count = [exams] { return static_cast<int>(exams.size()); },
         .fill = [exams](Node& row,
                         int index) { kit::add(&row, ArenaCell::create(*exams[index]), cardPlace); },
         .tapped =
             [exams](int index) {
                 SoundManager::playSE("sounds/6_se_select.mp3");
                 ArenaStartPopup::create(*exams[index])->show();
             }});
    list->setZ(ofList);
    // Ids count from 1 and rows from 0: with next rank 4 the list shows row 3. This needs the
    // exams to be listed by id without gaps.
    list->showRow(ArenaManager::getInstance()->getNextRankId() - 1);
}

void ArenaScene::onEnterTransitionDidFinish() {
    BaseScene::onEnterTransitionDidFinish();
    explainOnce(TutorialManager::hunterExams);
    AdManager& ads = *AdManager::getInstance();
    if (ads.shouldShowArenaFinishAd()) ads.showInterstitial(InterstitialType::ArenaFinish);
}

void ArenaScene::backKey() { fadeTo(routes::home(), 0.5f); }

}  // namespace dov
