/*
 * Runs one exam from the opening transition to its result. The chase reports back through two
 * callbacks: a catch leads over a golden glow to the certificate, a time-out over the failure
 * title to a question. Every way out, to a new run or to the list, passes through `leave`, which
 * lets only the first one through. Popups and animations finish later than the event that began
 * them, so they check `isLeaving` before they show anything.
 */
#include "game/chase/screens/exam/ArenaStageScene.h"

#include <utility>

#include "engine/base/Format.h"
#include "game/app/CrashlyticsUtils.h"
#include "game/app/GATracker.h"
#include "game/app/LocalizedString.h"
#include "game/app/SoundManager.h"
#include "game/chase/Arena.h"
#include "game/chase/screens/ChaseRun.h"
#include "game/chase/screens/FailureTitle.h"
#include "game/chase/screens/exam/ArenaSuccessPopup.h"
#include "game/services/AdManager.h"
#include "game/ui/AlertView.h"
#include "game/ui/Kit.h"
#include "game/ui/Routes.h"
#include "game/ui/SceneChange.h"

namespace dov {
namespace {

constexpr int examTargetId = 9999;
constexpr Vec2 retryPlace{626, 290};
constexpr Vec2 retryCaption{103, 30};
// Fully transparent at first; the success animation fades it in up to `goldOpacity`.
constexpr Color gold{255, 222, 126, 0};
constexpr int goldOpacity = 216;
constexpr float transitionTime = 2;

}  // namespace

void ArenaStageScene::start(const ref<Stage>& stage, Arena& exam) {
    circleTo(Scene::with<ArenaStageScene>(stage, exam), transitionTime);
}

ArenaStageScene::ArenaStageScene() { CrashlyticsUtils::logClassName(this); }

bool ArenaStageScene::init(const ref<Stage>& field, Arena& taken) {
    if (!field || !BaseScene::init()) return false;
    SoundManager::playBGMMiniGame(false);
    stage = field;
    exam = &taken;
    const ref<ChaseRun> made = ChaseRun::create(*stage, ChaseRun::Setup{examTargetId});
    if (!made) return false;
    // The scene's child list keeps the chase alive, so the member can be a plain pointer.
    addChild(chase = made);
    chase->onCaught = [this] { showSuccessAnimation(); };
    chase->onTimeOver = [this] { failed(); };

    retryButton = kit::button(this, kit::plain("images/hunt_game_hunttest_btn_retry.png").repeating(), "",
                              retryPlace, [this] { showRetryAlert(); });
    kit::text(retryButton, LocalizedString("arena_stage_scene_retry", "リトライ"), retryCaption,
              {.size = 25, .spacing = -1.25f});
    return true;
}

void ArenaStageScene::onEnterTransitionDidFinish() {
    BaseScene::onEnterTransitionDidFinish();
    // The exchange returns the old value, so the game starts on the first call only, even if the
    // scene is entered again.
    if (!std::exchange(hasStarted, true)) chase->startGame();
}

void ArenaStageScene::report(const char* action) const {
    GATracker::trackEvent(GATracker::Category::hunterTest, action, format("test_%d", exam->getId()), 1);
}

void ArenaStageScene::showSuccessAnimation() {
    report("success");
    // False has two meanings here: the exam was passed before, or saving failed. `isCleared` on
    // the next line tells them apart.
    const bool isFirstClear = exam->clear();
    if (!isFirstClear && !exam->isCleared()) return moveToArenaList();  // the result could not be saved
    // No new restart may be asked for once the exam is passed.
    retryButton->setVisible(false);
    const ref<ColorLayer> glow = ColorLayer::create(gold);
    addChild(glow, 1);
    // `isFirstClear` is captured by value, because the call comes half a second after this method
    // has returned.
    glow->run(sequence(fadeTo(0.5f, goldOpacity), call([=, this] { succeed(isFirstClear); })));
}

void ArenaStageScene::succeed(bool isFirstClear) {
    // A retry question opened before the catch may still be answered while the glow fades in. The
    // scene is then on its way out and must not open the certificate.
    if (isLeaving) return;
    ArenaSuccessPopup::create(*exam, isFirstClear)->show([this] {
        // Set only when the certificate is closed; the exam list asks for the advertisement after
        // its transition.
        AdManager::getInstance()->setArenaFinishAdFlag(true);
        moveToArenaList();
    });
}

void ArenaStageScene::failed() {
    report("failure");
    chase->showEscape();
    FailureTitle::dropOn(*this, [this] { showFailedPopup(); });
}

void ArenaStageScene::showFailedPopup() {
    // The player may have chosen a retry in an open question while the title was dropping.
    if (isLeaving) return;
    AdManager& ads = *AdManager::getInstance();
    ads.setArenaFinishAdFlag(true);
    if (ads.shouldShowArenaFinishAd()) ads.showInterstitial(InterstitialType::ArenaFinish);
    AlertView::showAlert(1,
                         {LocalizedString("arena_stage_scene_failed_title", "失敗"),
                          LocalizedString("arena_stage_scene_failed_body", "もう一度挑戦しますか？"),
                          LocalizedString("arena_stage_scene_failed_cancel", "キャンセル"),
                          LocalizedString("arena_stage_scene_failed_ok", "リトライ")},
                         [this](int index) {
                             // The second button is the retry; any other answer goes back to the
                             // list, so that the player isn't left in a finished run.
                             if (index == AlertView::second) {
                                 retry();
                             } else {
                                 moveToArenaList();
                             }
                         });
}

/// The chase isn't paused while the player reads this question.
void ArenaStageScene::showRetryAlert() {
    AlertView::showAlert(1,
                         {LocalizedString("arena_stage_scene_retry_alert_title", "リトライ"),
                          LocalizedString("arena_stage_scene_retry_alert_body",
                                          "リトライしますか？\n(ステージの最初からやり直します)"),
                          LocalizedString("arena_stage_scene_retry_alert_cancel", "キャンセル"),
                          LocalizedString("arena_stage_scene_retry_alert_ok", "リトライ")},
                         [this](int index) {
                             // Any other answer changes nothing, and the chase simply goes on.
                             if (index == AlertView::second) retry();
                         });
    AdManager& ads = *AdManager::getInstance();
    if (ads.shouldShowArenaRetryAd()) ads.showInterstitial(InterstitialType::ArenaRetry);
}

void ArenaStageScene::retry() {
    // The new scene gets the same stage and exam, so nothing is loaded again through ArenaManager.
    if (leave()) start(stage, *exam);
}

void ArenaStageScene::moveToArenaList() {
    if (leave()) circleTo(routes::hunterExams(), transitionTime);
}

bool ArenaStageScene::leave() {
    chase->stop();
    // Returns true for the first caller and false for later ones, so two answers can't start two
    // transitions. The chase is stopped in either case.
    return !std::exchange(isLeaving, true);
}

}  // namespace dov
