/*
 * Decides what greets the player once the home has finished its entrance. Messages about restored
 * purchases come first, one box after another. Then a table of condition and action pairs is
 * searched from top to bottom, and the first condition that holds runs its action and ends the
 * search. Actions that leave the home for a story go through leaveSoon, which waits until no popup
 * is in the way. The rebuilding animation is a function handed in through init, so the chain can
 * start it and continue after it without knowing the scene's buildings.
 */
#include "game/home/screens/HomeEntryChain.h"

#include "engine/app/Application.h"
#include "engine/base/Format.h"
#include "engine/scene/Director.h"
#include "engine/scene/Timers.h"
#include "game/app/BackkeyManager.h"
#include "game/app/LocalizedString.h"
#include "game/backup/BackupManager.h"
#include "game/backup/screens/BackupPasswordEnterPopup.h"
#include "game/backup/screens/BackupPopup.h"
#include "game/backup/screens/BackupRenewalPopup.h"
#include "game/core/CostumeManager.h"
#include "game/core/SystemData.h"
#include "game/core/TimeData.h"
#include "game/core/UserData.h"
#include "game/event/WorldModeManager.h"
#include "game/home/LoginBonusManager.h"
#include "game/home/screens/LeaveHome.h"
#include "game/home/screens/LoginBonusPopup.h"
#include "game/progress/FinalGoalManager.h"
#include "game/progress/LevelStopBonusManager.h"
#include "game/progress/TutorialManager.h"
#include "game/progress/UnlockManager.h"
#include "game/progress/screens/goals/FinalGoalPopup.h"
#include "game/progress/screens/goals/LevelStopStatusPopup.h"
#include "game/progress/screens/goals/UnlockPopup.h"
#include "game/services/AdManager.h"
#include "game/services/GameSharing.h"
#include "game/services/LocalNotificationManager.h"
#include "game/services/TapjoyManager.h"
#include "game/shop/InAppPurchaseManager.h"
#include "game/shop/screens/DiaGetPopup.h"
#include "game/ui/AlertView.h"
#include "game/ui/ExplainOnce.h"
#include "game/ui/Routes.h"
#include "game/ui/SceneChange.h"
#include "game/ui/TutorialPopup.h"

namespace dov {
namespace {

using Tutorial = TutorialManager;

// Interval in seconds at which leaveSoon checks whether the way is free.
constexpr double pauseBeforeLeaving = 0.2;

// The opening tutorial

template <Tutorial::TutorialStatus step>
bool isStepDue() {
    // The step is a template parameter because the chain stores its conditions as plain function
    // pointers, which cannot carry a captured value.
    return Tutorial::shouldShowTutorial(step);
}

// The step counts as finished as soon as its popup has been opened, not when the player closes it.
// explainFirstGoal works the other way round and finishes its step in the popup's callback.
template <Tutorial::TutorialStatus step, TutorialPopup::TutorialPopupType explanation>
void explainStep() {
    TutorialPopup::create(explanation)->show();
    Tutorial::finishTutorial(step);
}

// Called from leaveSoon's timer, which may fire again while the scene change is already running.
// Nothing here marks the step as finished.
void moveToOpeningStory() {
    if (director().isInTransition())
        return;  // the player is already leaving; the story waits for the next visit
    circleTo(routes::tutorialStory(routes::Story::restaurant), 2.f);
}

// Goals

bool isGoalReached() { return UnlockManager::isReached() && !UnlockManager::getIsAllUnlocked(); }
// Holds from the moment all targets are finished until the reward has been unlocked, so the popup
// can come back on later visits in between.
bool isFinalGoalReached() {
    return !FinalGoalManager::didUnlockReward() && FinalGoalManager::didFinishAllTarget();
}
// Cannot hold together with isGoalReached, because one needs getIsAllUnlocked to be true and the
// other needs it to be false.
bool areTicketsEarned() { return LevelStopBonusManager::isReached() && UnlockManager::getIsAllUnlocked(); }

// Gives each popup class a plain function without arguments that can stand in the chain as an
// action.
template <class Popup>
void open() {
    Popup::create()->show();
}

// The hunt points are used up

bool isNotificationQuestionDue() {
    // Due on a visit with exactly 0 hunt points after the tutorial. The flag set by
    // answerNotificationQuestion keeps the question from coming back.
    return UserData::getInstance()->getHuntPoint() == 0 &&
           !LocalNotificationManager::didAskLocalNotification() && Tutorial::didFinishTutorial();
}

// A refusal is recorded as asked too, so both answers settle the question.
void answerNotificationQuestion(bool isWanted) {
    LocalNotificationManager::setDidAskLocalNotification(true);
    LocalNotificationManager::toggleNotification(isWanted);
}

void askLocalNotification() {
    const AlertView::Texts texts{LocalizedString("home_scene_notif_ask_title", "通知を受けとろう"),
                                 LocalizedString("home_scene_notif_ask_body",
                                                 "ドヴレリンからオトクな\nお知らせが届くようにするわん！\nち"
                                                 "なみに、設定からいつでも\nOFFにもできるわん！"),
                                 LocalizedString("home_scene_notif_ask_cancel", "キャンセル"),
                                 LocalizedString("home_scene_notif_ask_ok", "おっけー！")};
    // The answer is recorded in the callback, so the question stays due until the player has
    // chosen a button. The permission is requested after a yes and never after a refusal.
    AlertView::showAlert(1, texts, [](int index) {
        answerNotificationQuestion(index == AlertView::second);
        if (index == AlertView::second) LocalNotificationManager::requestLocalNotificationPermission();
    });
}

void offerNotifications() {
    if (platform() == Platform::android) {
        answerNotificationQuestion(true);  // on Android, notifications are on by default
    } else {
        askLocalNotification();
    }
    // Runs on both platforms and does not depend on the player's answer.
    AdManager::getInstance()->setHuntPointRunoutAdFlag(false);
}

// An ad that cannot be shown right now does not count as due. Otherwise the chain would stop here
// with nothing to show, and the links below would lose their turn.
bool isRunoutAdDue() {
    AdManager& ads = *AdManager::getInstance();
    return ads.shouldHuntPointRunoutAdShow() && ads.canShowInterstitial(InterstitialType::HuntPointUsed) &&
           Tutorial::didFinishTutorial();
}

void showRunoutAd() { AdManager::getInstance()->showInterstitial(InterstitialType::HuntPointUsed); }

// World mode

bool isWorldEventDue() { return WorldModeManager::shouldShowWorldEvent(); }

// Reached from two places: as a link of its own, and from showUnlockEffect after the rebuilding
// has been shown.
void moveToWorldModeEvent() {
    leaveHome([] { return routes::worldModeStory(0); }, 0.8f);
}

bool isWorldModeNew() {
    return UserData::getInstance()->isWorldModeOn() &&
           Tutorial::shouldShowUnlockTutorial(Tutorial::worldMode, true);
}

void explainWorldMode() { explainOnce(Tutorial::worldMode); }

// The login bonus

void offerGameServices() {
    // Signs in only while no choice is on record, so a player who has already decided is left
    // alone at the next bonus.
    if (platform() == Platform::android && Tutorial::didFinishTutorial() &&
        GameSharing::getChoice() == GameSharing::Choice::none)
        GameSharing::signIn();
}

// Used by the chain and by explainFirstGoal. If no calendar can be made, nothing is shown and the
// sign-in is not offered either.
void getLoginBonus() {
    if (const ref<LoginBonusPopup> calendar = LoginBonusPopup::create()) calendar->show(offerGameServices);
}

// Backups

bool hasBackup() { return BackupManager::getBackupStatus() == BackupManager::HAVE_BACKUP; }

// Home 3 or higher is enough, and so is an existing backup. A player in home 2 without a backup
// has to wait, while one in home 1 with a backup gets the notice.
bool isBackupNoticeDue() {
    constexpr int lastBeginnersPlace = 2;
    return Tutorial::shouldShowUnlockTutorial(Tutorial::backup, true) &&
           (UserData::getInstance()->getCurrentHomeId() > lastBeginnersPlace || hasBackup());
}

void showBackupNotice() {
    // A last backup time of 0 means there has been no backup yet, so backups are explained. A
    // player with a backup time but no backup id is led through the renewal to BackupPopup.
    if (TimeData::getInstance()->getLastBackupTime() == 0) {
        TutorialPopup::create(TutorialPopup::backup)->show();
    } else if (SystemData::create()->getBackupIdForAws().empty()) {
        BackupRenewalPopup::create()->show([] { BackupPopup::create()->show(); });
    }
    // Cleared in every case, even if neither popup was needed, so the notice cannot hold up the
    // links below it on the next visit.
    Tutorial::setUnlockTutorial(Tutorial::backup, false);
}

bool isPasswordMissing() {
    // The flag stays set while there is no backup, so the request can still come after the player
    // has made one.
    return Tutorial::shouldShowUnlockTutorial(Tutorial::backupPassword, true) && hasBackup() &&
           BackupManager::needRegisterPassword();
}

void askForPassword() {
    AlertView::showMessageBox(
        LocalizedString("home_scene_backup_password_register_title", "お知らせ"),
        LocalizedString(
            "home_scene_backup_password_register_body",
            "バックアップの作成に、\nパスワードが必要になりました。\nパスワードの登録をお願いします。"),
        [](int) {
            // The request counts as done once the password popup has been opened, whether or not a
            // password is then entered.
            BackupPasswordEnterPopup::create()->show();
            Tutorial::setUnlockTutorial(Tutorial::backupPassword, false);
        });
}

// The refund for a costume with a wrong description

bool isRefundDue() { return CostumeManager::getInstance()->shouldShouRefundPopup(); }

void refundCostume() {
    // Read before the refund takes place and captured by value, so the apology and the later popup
    // name the same number of diamonds.
    const int dia = CostumeManager::getInstance()->getRefundDiaNum();
    const std::string title = LocalizedString("costume_refund_popup_title", "お詫び");
    const std::string apology = LocalizedString(
        "costume_refund_popup_body",
        "着せ替え「アロハシャツ」の\nおまけの効果の表記に誤りがありました。\n効果の表記のみ、正しい内容に\n"
        "修正いたしました。\nアロハシャツの購入分 %d 個の\nダイヤを返却いたします。\n誤表記により、\n"
        "ユーザー様にご迷惑をおかけしたこと、\n心よりお詫び申し上げます。");
    AlertView::showMessageBox(title, format(apology, dia), [title, dia](int) {
        // If the refund fails, the player must not be told about diamonds that did not arrive.
        if (!CostumeManager::getInstance()->refund()) return;
        const std::string body = LocalizedString("costume_refund_dia_popup_body",
                                                 "アロハシャツの購入分\n %d 個のダイヤを返却いたします");
        DiaGetPopup::create(title, format(body, dia))->show();
    });
}

}  // namespace

// The effect must not be empty, because explainFirstGoal and showUnlockEffect call it without a
// check.
bool HomeEntryChain::init(UnlockEffect effect) {
    playUnlockEffect = std::move(effect);
    return true;
}

void HomeEntryChain::onEnterTransitionDidFinish() {
    Node::onEnterTransitionDidFinish();
    // The flag belongs to this node, so a newly created home runs its chain again.
    if (std::exchange(hasRun, true)) return;  // returning from a scene that covered the home
    TapjoyManager::getInstance()->check();
    // Delivery comes before the messages are taken, so any message it leaves behind is shown on
    // this same visit.
    InAppPurchaseManager::getInstance()->deliverRestored();
    confirmRestoredPurchases();
    // Runs as soon as the first box or link has been started, without waiting for the player to
    // close it.
    if (!Tutorial::didFinishTutorial()) Tutorial::validateHuntPoint();
}

// Each box's callback comes back here for the next message, and the chain starts when none is
// left. With two messages, this method runs three times. takeRestoreMessage has to hand out each
// message once, or the boxes would never end.
void HomeEntryChain::confirmRestoredPurchases() {
    const auto message = InAppPurchaseManager::getInstance()->takeRestoreMessage();
    if (!message) return showFirstThatIsDue();
    AlertView::showMessageBox(message->title, message->body, [this](int) { confirmRestoredPurchases(); });
}

// The order of the links is their priority. An action that ends up showing nothing still uses up
// the visit, because the search stops at the first condition that holds.
void HomeEntryChain::showFirstThatIsDue() {
    struct Link {
        bool (*when)();
        // A std::function, unlike the condition, because some actions capture the chain.
        std::function<void()> then;
    };
    // clang-format off
    const Link chain[] = {
        {isStepDue<Tutorial::goingHunting>,     explainStep<Tutorial::goingHunting, TutorialPopup::goHunting>},
        {isStepDue<Tutorial::cookingTheMeat>,   explainStep<Tutorial::cookingTheMeat, TutorialPopup::goCooking>},
        {isStepDue<Tutorial::restaurantGoal>,   [this] { explainFirstGoal(); }},
        {isStepDue<Tutorial::openingStory>,     [this] { leaveSoon(moveToOpeningStory); }},
        {UnlockManager::shouldShowUnlockEffect, [this] { showUnlockEffect(); }},
        {isGoalReached,                         open<UnlockPopup>},
        {isFinalGoalReached,                    open<FinalGoalPopup>},
        {areTicketsEarned,                      open<LevelStopStatusPopup>},
        {isNotificationQuestionDue,             offerNotifications},
        {isRunoutAdDue,                         showRunoutAd},
        {isWorldEventDue,                       [this] { leaveSoon(moveToWorldModeEvent); }},
        {isWorldModeNew,                        explainWorldMode},
        {LoginBonusManager::canGetLoginBonus,   getLoginBonus},
        {isBackupNoticeDue,                     showBackupNotice},
        {isPasswordMissing,                     askForPassword},
        {isRefundDue,                           refundCostume},
    };
    // clang-format on
    for (const Link& link : chain) {
        if (link.when()) return link.then();
    }
}

void HomeEntryChain::explainFirstGoal() {
    TutorialPopup::create(TutorialPopup::restaurantGoal)->show([this] {
        // If the step cannot be finished, neither the rebuilding nor the bonus follows.
        if (!Tutorial::finishTutorial(Tutorial::restaurantGoal)) return;
        playUnlockEffect([] {
            // The chain has already stopped at the goal's link, so the login bonus further down
            // would otherwise have to wait for the next visit.
            if (LoginBonusManager::canGetLoginBonus()) getLoginBonus();
        });
    });
}

/// Leaves for a talk, but not while a popup is open: a rank-up card, for example, would never be seen again.
void HomeEntryChain::leaveSoon(void (*leave)()) {
    // The check is repeated instead of made once, so an open popup merely delays the departure. If
    // it stays open for 3 seconds, leaving is put off by about that long.
    timers().every("leave", pauseBeforeLeaving, [leave] {
        if (BackkeyManager::getInstance()->isBaseLayerActive()) leave();
    });
}

// The chain ends at this link, so the world event, which stands further down, gets its own check
// after the animation.
void HomeEntryChain::showUnlockEffect() {
    playUnlockEffect([this] {
        if (isWorldEventDue()) leaveSoon(moveToWorldModeEvent);
    });
}

}  // namespace dov
