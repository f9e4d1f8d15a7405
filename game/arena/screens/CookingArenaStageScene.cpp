/*
 * Runs one exam on screen. init() takes the series and its current exam, then offers either the
 * serve button or the recipe help. A tick each second updates the clock while the scene is shown.
 * The exam ends in failed() when the time is up, or in clear(), whose serve animation leads to
 * settle(), which stores the pass. Both go through beginEnding(), whose flag keeps the other from
 * following. A subclass can replace the series, the recipe help, the success popup and the scene
 * to return to.
 */
#include "game/arena/screens/CookingArenaStageScene.h"

#include "engine/scene/Director.h"
#include "engine/scene/Timers.h"
#include "game/app/CrashlyticsUtils.h"
#include "game/app/LocalizedString.h"
#include "game/app/SoundManager.h"
#include "game/arena/CookingArenaManager.h"
#include "game/arena/screens/CookingArenaHowToGetCutin.h"
#include "game/arena/screens/CookingArenaSuccessPopup.h"
#include "game/arena/screens/ExamBoard.h"
#include "game/chase/screens/FailureTitle.h"
#include "game/chase/screens/exam/ExamFooter.h"
#include "game/core/Events.h"
#include "game/mission/screens/MissionClearStamp.h"
#include "game/ui/AlertView.h"
#include "game/ui/CountdownLabel.h"
#include "game/ui/Kit.h"
#include "game/ui/Routes.h"
#include "game/ui/SceneChange.h"
#include "game/ui/characters/CharacterMission.h"
#include "game/ui/characters/Dog.h"
#include "game/ui/effects/ConfettiLayer.h"

namespace dov {
namespace {

constexpr Vec2 stagePlace{426, 886};
constexpr Vec2 actionPlace{426, 267};
constexpr kit::ButtonLook clearLook = kit::blue(484, 28).withFile("images/common_btn_blue.png");
constexpr kit::ButtonLook howToLook = kit::green(484, 28).withFile("images/common_btn_green.png").repeating();

// Layout of the stage
constexpr Vec2 chefPlace{227, 231};
constexpr Vec2 dogPlace{627, 167};
constexpr Vec2 titlePlace{427, 286};
constexpr Vec2 timePlace{427, 255};
constexpr Vec2 stampPlace{437, 350};
constexpr float confettiHeight = 400;

constexpr float fadeSeconds = 0.5f;
constexpr double stampSeconds = 2;  // until the certificate is shown

}  // namespace

ref<Scene> routes::chefExamStage() {
    ChefExams& exams = *CookingArenaManager::getInstance();
    if (exams.getCurrentArena()) return Scene::with<CookingArenaStageScene>();
    exams.finishChallenge();  // the tables no longer have this exam; it would block the others for ever
    return chefExams();
}

CookingArenaStageScene::CookingArenaStageScene() { CrashlyticsUtils::logClassName(this); }

bool CookingArenaStageScene::init() {
    return init(*CookingArenaManager::getInstance(), "images/cookingtest_detail_bg.png");
}

bool CookingArenaStageScene::init(ChefExams& series, const std::string& backgroundFile) {
    exams = &series;
    // Kept for the success popup: once the exam has ended, getCurrentArena() returns null, but
    // this record stays valid.
    exam = exams->getCurrentArena();
    const auto bar = ExamFooter::create("images/cookingtest_footer_bg.png", ExamFooter::usualWords(),
                                        [this] { backKey(); });
    // The bar is required because beginEnding() uses it without a check.
    if (!exam || !bar || !BaseScene::init()) return false;
    const std::vector<ChefExams::Stuff> dishes = exams->getCurrentStuffs();
    // front() needs at least one dish. The check of `exam` above has ruled out a stage that the
    // tables no longer have, for which the list would be empty.
    addStage(backgroundFile, dishes.front().foodId);
    // clear() uses both without a check, so the scene must not open without them.
    if (!chef || !dog) return false;
    showStatusHeader(false);
    addChild(ExamBoard::create(*exam, dishes));
    addChild(footer = bar);
    addActionButton();
    return true;
}

void CookingArenaStageScene::addStage(const std::string& backgroundFile, int firstDish) {
    stage = kit::picture(this, backgroundFile, stagePlace);
    chef = kit::add(stage, CharacterMission::create(firstDish), chefPlace);
    if (chef) chef->setFlippedX(true);
    dog = kit::add(stage, Dog::create(false), dogPlace);
    kit::text(stage, LocalizedString("cooking_arena_stage_scene_challenge_title", "挑戦中"), titlePlace, 24);
    timeLabel = kit::text(stage, "00:00:00", timePlace, 32);
}

void CookingArenaStageScene::addActionButton() {
    // Chosen once, while the scene is built; nothing in this class swaps the button later.
    if (exams->isReady()) {
        kit::button(this, clearLook,
                    LocalizedString("cooking_arena_stage_scene_btn_clear", "オーダーを達成！"), actionPlace,
                    [this] { clear(); });
    } else {
        kit::button(this, howToLook,
                    LocalizedString("cooking_arena_stage_scene_btn_how_to", "レシピの入手方法"), actionPlace,
                    [this] { showHowToGetCutin(); });
    }
}

void CookingArenaStageScene::onEnterTransitionDidFinish() {
    BaseScene::onEnterTransitionDidFinish();
    // Without this check, entering again during the ending would restart the clock, and a deadline
    // that passed meanwhile would fail an exam that is being served.
    if (isEnding) return;
    ticks.stop();
    ticks = on(events::secTick, [this] { updateLeftTime(); });
    // The label starts at "00:00:00", so it is set at once and not at the next tick. This comes
    // after the subscription because it can call failed(), which must find the ticks in order to
    // stop them.
    updateLeftTime();
}

void CookingArenaStageScene::onExitTransitionDidStart() {
    BaseScene::onExitTransitionDidStart();
    ticks.stop();  // an exam that fails during the transition would stop the next scene's music
}

void CookingArenaStageScene::backKey() {
    // Leaving is blocked during the ending, because settle() may not have stored the pass yet.
    if (!isEnding) fadeTo(routes::home(), fadeSeconds);
}

void CookingArenaStageScene::updateLeftTime() {
    const int64_t left = exams->getLeftTime();
    timeLabel->setText(CountdownLabel::textOf(left, CountdownLabel::hours));
    // With 1 second left the exam still runs; at 0 or below it fails.
    if (left < 1) failed();
}

/// Stops the clock and disables the buttons, so that the exam ends only once.
void CookingArenaStageScene::beginEnding() {
    isEnding = true;
    ticks.stop();
    kit::menu(this)->setEnabled(false);
    footer->disableBackButton();
}

void CookingArenaStageScene::failed() {
    beginEnding();
    // Ended before the title drops, so a player who quits during the animation does not find the
    // exam still running.
    exams->finishChallenge();
    FailureTitle::dropOn(*this, [this] { showFailedPopup(); });
}

void CookingArenaStageScene::showFailedPopup() {
    // The callback ignores which button was pressed, since the exam is already over.
    AlertView::showMessageBox(
        LocalizedString("cooking_arena_stage_scene_failed_title", "時間切れ"),
        LocalizedString("cooking_arena_stage_scene_failed_body", "ざんねん！\n力をつけてまた挑戦するわん！"),
        [this](int) { backToArenaScene(); });
}

void CookingArenaStageScene::clear() {
    if (isEnding) return;  // the time ran out while the finger was on the button
    // Stops the clock too, so a deadline that passes during the serve animation no longer fails
    // the exam. ChefExams::pass() ignores it as well.
    beginEnding();
    SoundManager::pauseBGM();
    SoundManager::playBGMMeatGet(false);
    dog->playSection("bark", false);
    // Nothing is stored until the animation calls back. A player who quits before that has not
    // passed, and the exam and its dishes are unchanged.
    chef->startServeAnimation([this] {
        dog->playSection("drill", false);
        settle();
    });
}

/// Stores the pass before the stamp appears, so that a player who quits during the stamp has still passed.
void CookingArenaStageScene::settle() {
    const ChefExams::Pass pass = exams->pass();
    // The save could not be written. The exam still runs, and the player can come back to serve again.
    if (pass == ChefExams::Pass::refused) return fadeTo(routes::home(), fadeSeconds);
    showClearStamp();
    // The result travels with the timer because it cannot be found out later: after the save, a
    // first pass and a repeated one both leave the exam marked as passed.
    timers().once("showPopup", stampSeconds,
                  [this, pass] { showSuccessPopup(pass == ChefExams::Pass::first); });
}

void CookingArenaStageScene::showClearStamp() {
    kit::add(stage, MissionClearStamp::create(), stampPlace)->startAnimation();
    // The point lies half the confetti's height below the top edge. In a stage 700 high that is
    // 700 - 400 / 2 = 500, so an area 400 high around it ends exactly at the top.
    ConfettiLayer::throwOn(*stage, {stage->size().width / 2, stage->size().height - confettiHeight / 2},
                           {visibleSize.width, confettiHeight});
}

void CookingArenaStageScene::showHowToGetCutin() { CookingArenaHowToGetCutin::create()->show(); }

void CookingArenaStageScene::showSuccessPopup(bool isFirstClear) {
    CookingArenaSuccessPopup::create(*exam, isFirstClear)->show([this] { backToArenaScene(); });
}

// The failure message and the success popup both leave through backToArenaScene(), so overriding
// this one method redirects both.
ref<Scene> CookingArenaStageScene::arenaScene() const { return routes::chefExams(); }

void CookingArenaStageScene::backToArenaScene() { fadeTo(arenaScene(), fadeSeconds); }

}  // namespace dov
