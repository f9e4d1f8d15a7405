/*
 * Shows the title screen and decides what the player must see or answer before the game opens.
 * init() builds the picture, listens for backup events and preloads the next scene;
 * onEnterTransitionDidFinish() opens the waiting messages. A tap on the start button runs start(),
 * which asks for the terms or shows at most one notice, and moveToGame() then leaves. If the
 * backup was used on another device, backupUsedPending and the hidden start button hold the player
 * here until the data is reset or an event lifts the block.
 */
#include "game/app/screens/StartScene.h"

#include "engine/app/Application.h"
#include "engine/base/Format.h"
#include "engine/graphics/Pictures.h"
#include "engine/io/Settings.h"
#include "engine/scene/Director.h"
#include "game/app/CrashlyticsUtils.h"
#include "game/app/GATracker.h"
#include "game/app/LocalizedString.h"
#include "game/app/NativeUtils.h"
#include "game/app/SoundManager.h"
#include "game/backup/BackupManager.h"
#include "game/backup/Events.h"
#include "game/backup/screens/BackupAlerts.h"
#include "game/backup/screens/BackupRestorePopup.h"
#include "game/core/ConnectionUtils.h"
#include "game/core/Events.h"
#include "game/core/Hosts.h"
#include "game/core/SystemData.h"
#include "game/core/UserData.h"
#include "game/core/VersionManager.h"
#include "game/core/save/EncryptSQLite.h"
#include "game/event/CollaborationManager.h"
#include "game/event/IllegalManager.h"
#include "game/event/screens/CollaborationPopup.h"
#include "game/home/screens/SkyLayer.h"
#include "game/progress/TutorialManager.h"
#include "game/services/GameSharing.h"
#include "game/services/screens/TermsPopup.h"
#include "game/ui/AlertView.h"
#include "game/ui/Kit.h"
#include "game/ui/Routes.h"
#include "game/ui/SceneChange.h"
#include "game/ui/characters/Character.h"
#include "game/ui/characters/Dog.h"

namespace dov {
namespace {

constexpr float fadeTime = 0.2f;
constexpr int alertTag = 1;
constexpr const char* background = "images/start_bg.png";
constexpr const char* logo = "images/start_logo.png";

}  // namespace

StartScene::StartScene() { CrashlyticsUtils::logClassName(this); }

bool StartScene::init() {
    if (!BaseScene::init()) return false;
    SoundManager::playBGMHome(false);
    makePicture();
    makeButtons();
    makeFigures();

    // Before the transition ends, the event only sets backupUsedPending, and
    // onEnterTransitionDidFinish() shows the alert. Afterwards it shows the alert itself, unless
    // the flag was already set: then the alert or its confirmation has been opened, and a repeated
    // event must not add another.
    on(events::showBackupDidUsePopup, [this] {
        const bool isShown = transitionFinished && backupUsedPending;
        backupUsedPending = true;
        if (transitionFinished && !isShown) showDidUsedBackupAlert();
    });
    on(events::hideBackupDidUsePopup, [this] { hideDidUsedBackupAlert(); });

    const auto status = BackupManager::getBackupStatus();
    // Taken from the stored status before checkBackupFlag() runs and after the listeners are set,
    // so an event from that check can still change the flag and isn't overwritten here.
    backupUsedPending = status == BackupManager::DID_USE_BACKUP;
    const bool hasBackup = status == BackupManager::HAVE_BACKUP || backupUsedPending;
    if (hasBackup && ConnectionUtils::checkConnection()) BackupManager::getInstance()->checkBackupFlag();
    signInToGameServices();
    // The same test as in moveToGame(), so that what is preloaded belongs to the scene that opens
    // next. Change both together.
    if (TutorialManager::isFirstTutorial()) {
        routes::preloadTalk();
    } else {
        routes::preloadHome();
    }
    return true;
}

void StartScene::makePicture() {
    addChild(SkyLayer::create(1, false));
    kit::picture(this, background, visibleCenter);
    kit::picture(this, logo, {429, 740});
}

void StartScene::makeButtons() {
    startButton = kit::pictureButton(this, "images/start_btn.png", {436, 473}, [this] { start(); });
    // The restore button is there only until the terms are accepted, because askForTerms() then
    // changes this status.
    if (BackupManager::getBackupStatus() != BackupManager::FIRST_LAUNCH) return;
    if (startButton) startButton->setAllowContinuousTap(true);  // players who refuse the terms can tap again
    makeRestoreButton();
}

void StartScene::makeRestoreButton() {
    MenuItemFile* const restore = kit::pictureButton(this, "images/start_btn_inherit.png", {604, 81},
                                                     [] { BackupRestorePopup::create()->show(); });
    if (!restore) return;
    restore->setAllowContinuousTap(true);
    Label* const label =
        kit::text(restore, LocalizedString("start_scene_recover_title", "データの引き継ぎ\n復元はこちら"),
                  {153, 40}, 20);
    label->setLineHeight(23);
    label->setSpacing(-1);
}

void StartScene::makeFigures() {
    // Generic, because Dog and Character come as different types. A figure that could not be made
    // is left out, and the screen still works.
    const auto add = [this](const auto& figure, Vec2 at, bool flipped) {
        if (!figure) return;
        figure->setPosition(at);
        figure->setFlippedX(flipped);
        addChild(figure);
    };
    add(Dog::create(false), {619, 284}, false);
    add(Character::create(false), {237, 353}, true);
}

// Players who signed in before are signed in silently. Those without a stored choice are asked
// only after the tutorial, and for other choices nothing happens.
void StartScene::signInToGameServices() {
    if (platform() != Platform::android) return;
    const GameSharing::Choice choice = GameSharing::getChoice();
    if (choice == GameSharing::Choice::signedIn) {
        GameSharing::trySigningInSilently();
    } else if (choice == GameSharing::Choice::none && TutorialManager::didFinishTutorial()) {
        GameSharing::signIn();
    }
}

void StartScene::onEnterTransitionDidFinish() {
    BaseScene::onEnterTransitionDidFinish();
    if (transitionFinished) return;  // the player returns from a web page of the terms
    transitionFinished = true;
    if (EncryptSQLite::getInstance()->wasDamaged()) tellDamagedSave();
    backupAlerts::showUntoldTransfer(this);
    // The block for a used backup goes first: while it stands, the update message is neither shown
    // nor waited for. If no update is known yet, the listener shows the message when the event
    // comes.
    if (backupUsedPending) {
        showDidUsedBackupAlert();
    } else if (VersionManager::getInstance()->getNeedUpdate()) {
        showUpdateAlert();
    } else {
        on(events::versionChecked, [this] { showUpdateAlert(); });
    }
    if (IllegalManager::shouldShowTimeWarning()) showTimeWarning();
}

// Starting the game

void StartScene::start() {
    // Until the terms are accepted, nothing else is checked. After that the first case that
    // applies wins, and each leads into the game. With both an update text and a dia notice due,
    // this tap shows only the update text; the dia flag stays at 1 for a later start.
    if (BackupManager::getBackupStatus() == BackupManager::FIRST_LAUNCH) return askForTerms();
    const auto tell = [this](const std::string& title, const std::string& body,
                             std::function<void()> then = {}) {
        AlertView::showMessageBox(
            title, body,
            [this, then = std::move(then)](int) {
                // Runs before moveToGame(), so the flag is already cleared when the next scene is
                // built.
                if (then) then();
                moveToGame();
            },
            this);
    };
    if (SystemData::create()->needShowUpdatePopup()) {
        return tell(LocalizedString("start_scene_update_title", "アップデート内容わん"),
                    LocalizedString("start_scene_update_message_2_6_0",
                                    "・あたらしい獲物と料理！\n・あたらしいレストランの建物"));
    }
    if (UserData::getInstance()->getDiaValidationFlag() == 1) {
        return tell(LocalizedString("start_scene_validation_title", "ダイヤ所持数の異常"),
                    LocalizedString("start_scene_validation_message",
                                    "ダイヤの所持数に異常が見つかったため、\n復元を行いました。\n"
                                    "ダイヤ所持数が減少している場合は、\nヘルプよりお問い合わせください"),
                    [] { UserData::getInstance()->setDiaValidationFlag(0); });
    }
    if (CollaborationManager::getInstance()->shouldShowCollaboPopup())
        return CollaborationPopup::create()->show([this] { moveToGame(); });
    moveToGame();
}

void StartScene::askForTerms() {
    const auto answered = [this](bool agreed) {
        // The status stays FIRST_LAUNCH after a refusal, so the next tap asks for the terms again.
        if (!agreed) return;
        // A damaged save leaves its settings behind. They stay until now, because the player may restore a
        // backup or write to the support instead.
        settings().removeAll();
        settings().flush();
        // Has to follow removeAll(), which would also delete a status kept in the settings.
        BackupManager::setBackupStatus(BackupManager::NO_BACKUP);
        moveToGame();
    };
    if (const ref<TermsPopup> terms = TermsPopup::create(answered)) terms->show();
}

// Several callbacks and repeated taps can end here. The flag is set before the scene is built, so
// a second call can't start another fade.
void StartScene::moveToGame() {
    if (isLeaving) return;
    isLeaving = true;
    const ref<Scene> next =
        TutorialManager::isFirstTutorial() ? routes::tutorialStory(routes::Story::arrival) : routes::home();
    fadeTo(next, fadeTime);
}

// Messages after a damaged save was replaced by a new one

void StartScene::tellDamagedSave() {
    // The third text belongs to the button `first`, the fourth to `second`. The other alerts here
    // use the same order.
    const AlertView::Texts texts{LocalizedString("start_scene_damaged_title", "セーブデータのエラー"),
                                 LocalizedString("start_scene_damaged_body",
                                                 "セーブデータがこわれていて、\n読みこめなかったわん…。\nこわ"
                                                 "れたデータは大切に\nとってあるわん。"),
                                 LocalizedString("start_scene_recover_confirm_cancel", "お問い合わせ"),
                                 LocalizedString("start_scene_damaged_next", "つぎへ")};
    AlertView::showAlert(
        alertTag, texts,
        [this](int index) {
            // Both buttons lead on to offerRestore(); the first merely opens the mailer before.
            // didTellDamage() waits for the answer, so the damage doesn't count as told while the
            // message is still open.
            if (index == AlertView::first) openMailer();
            EncryptSQLite::getInstance()->didTellDamage();
            offerRestore();
        },
        this);
}

void StartScene::offerRestore() {
    const AlertView::Texts texts{
        LocalizedString("start_scene_damaged_restore_title", "データの復元"),
        LocalizedString("start_scene_damaged_restore_body",
                        "バックアップをとってあれば、\nIDとパスワードで\nデータを元にもどせるわん。"),
        LocalizedString("start_scene_damaged_ok", "新しくはじめる"),
        LocalizedString("start_scene_damaged_restore_ok", "復元する")};
    AlertView::showAlert(
        alertTag, texts,
        [](int index) {
            // The other button needs no code: the alert closes and the player goes on with the
            // start button.
            if (index == AlertView::second) BackupRestorePopup::create()->show();
        },
        this);
}

// Messages after this device's backup was restored on another device

void StartScene::showDidUsedBackupAlert() {
    // The way into the game is closed while this alert stands. Its buttons lead to the reset or to
    // the mailer, and after the mailer the alert returns; only hideDidUsedBackupAlert() shows the
    // start button again.
    if (startButton) startButton->setVisible(false);
    const AlertView::Texts texts{
        LocalizedString("start_scene_recover_confirm_title", "データの引き継ぎ"),
        LocalizedString("start_scene_recover_confirm_body",
                        "この端末のバックアップデータは、\nすでに他の端末で使用されています。\n"
                        "この端末のデータをリセットして\n最初から遊びますか？"),
        LocalizedString("start_scene_recover_confirm_cancel", "お問い合わせ"),
        LocalizedString("start_scene_recover_confirm_ok", "リセットする")};
    backupUsedAlert = AlertView::showAlert(
        alertTag, texts,
        [this](int index) {
            if (index == AlertView::second) return showResetConfirmAlert();
            openMailer();
            showDidUsedBackupAlert();  // the player can't continue with this save
        },
        this);
}

// Undoes the block. Clearing the flag also keeps the end of the transition, or a cancelled reset,
// from opening the alert again. The alert may be gone already, so the handle is checked.
void StartScene::hideDidUsedBackupAlert() {
    backupUsedPending = false;
    if (const ref<AlertView> alert = backupUsedAlert.get()) alert->removeFromParent();
    if (startButton) startButton->setVisible(true);
}

void StartScene::showResetConfirmAlert() {
    const AlertView::Texts texts{
        LocalizedString("start_scene_reset_confirm_title", "データのリセット"),
        LocalizedString("start_scene_reset_confirm_body",
                        "リセットすると\n端末に保存されている\nデータは消えます。\n本当にリセットしますか？"),
        LocalizedString("start_scene_reset_confirm_cancel", "キャンセル"),
        LocalizedString("start_scene_reset_confirm_ok", "リセットする")};
    // Kept in the same member as the alert before it, so hideDidUsedBackupAlert() removes
    // whichever of the two is open.
    backupUsedAlert = AlertView::showAlert(
        alertTag, texts,
        [this](int index) {
            if (index == AlertView::second) {
                resetData();
            } else if (backupUsedPending) {
                showDidUsedBackupAlert();
            }
        },
        this);
}

void StartScene::resetData() {
    GATracker::trackEvent(GATracker::Category::backup, "data_used", "delete", 1);
    // The database goes first, because its reset can fail. Then the settings are still untouched,
    // and the player returns to the alert instead of keeping half of the old data.
    if (!UserData::resetDatabase()) {
        AlertView::showMessageBox(
            LocalizedString("start_scene_reset_failed_title", "データのリセット"),
            LocalizedString("start_scene_reset_failed_body",
                            "リセットできませんでした。\n空き容量をご確認ください"),
            [this](int) { showDidUsedBackupAlert(); }, this);
        return;
    }
    settings().removeAll();
    settings().flush();
    AlertView::showMessageBox(
        LocalizedString("start_scene_recover_finish_title", "データのリセット"),
        LocalizedString(
            "start_scene_recover_finish_body",
            "データをリセットしました。\nアプリを一度終了いたします。\nお手数ですが、アプリ終了後に\n"
            "再びアプリを起動してください"),
        [](int) { director().end(); }, this);
}

// Puts the backup id into the `%s` of the text and adds the output of getSystemData(). The default
// text asks the player to send it unchanged.
void StartScene::openMailer() {
    const std::string body = format(
        LocalizedString("start_scene_mailer_body", "本文はこのままでお送りください。\n\n\nbackupId:%s"),
        SystemData::create()->getBackupId());
    NativeUtils::openMailer(
        LocalizedString("start_scene_mailer_title", "データのリセットに関するお問い合わせ"),
        body + "\n" + NativeUtils::getSystemData(), hosts::support);
}

// Other messages

void StartScene::showUpdateAlert() {
    const AlertView::Texts texts{
        LocalizedString("start_scene_update_alert_title", "アップデートするわん！"),
        LocalizedString("start_scene_update_alert_body",
                        "アプリのアップデートが\nきてるわん！\nいますぐストアにGOわん！"),
        LocalizedString("start_scene_update_alert_cancel", "やめとく"),
        LocalizedString("start_scene_update_alert_ok", "ストアへ")};
    // The update is a choice: the first button only closes the alert, and the start button stays
    // usable.
    AlertView::showAlert(
        alertTag, texts,
        [](int index) {
            if (index == AlertView::second) openUrl(hosts::store);
        },
        this);
}

void StartScene::showTimeWarning() {
    // Cleared before the message opens, so it appears once until the flag is set again. The dia
    // flag in start() is cleared only when its message is answered.
    IllegalManager::changeTimeWarningFlag(false);
    AlertView::showMessageBox(
        LocalizedString("start_scene_time_warning_title", "時間設定のチェック"),
        LocalizedString("start_scene_time_warning_body",
                        "端末の時間がずれていたみたいわん。\nアプリの起動は時間を正しく合わせて、\n"
                        "電波のよいところで行ってほしいわん。\n時間がずれていると予期せぬエラーが\n起こること"
                        "があるわん！"),
        {}, this);
}

// The splash screen calls this 0.1 s after it starts, so the pictures of this scene can be decoded
// while the splash screen is still showing.
void routes::preloadStart() {
    pictures::preload(
        {background, logo, "animation/sac/Character_common.png", "animation/sac/Dog_common.png"});
}
ref<Scene> routes::start() { return Scene::with<StartScene>(); }

}  // namespace dov
