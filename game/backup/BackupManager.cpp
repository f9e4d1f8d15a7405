/*
 * Keeps the state of the player's backup and finds out whether another device has taken it over.
 * The status and the reward flag live in the user data, while the untold transfer lives in the
 * settings. A check of the cloud's flag is posted to the main thread, where it updates the status
 * and, if ownership has changed, starts a timer that sends the popup event once no scene
 * transition is running.
 */
#include "game/backup/BackupManager.h"

#include "engine/app/Clock.h"
#include "engine/io/Settings.h"
#include "engine/scene/Director.h"
#include "game/backup/AwsBridge.h"
#include "game/backup/AwsBridgeForBackup.h"
#include "game/backup/Events.h"
#include "game/core/TimeData.h"
#include "game/core/UserData.h"

namespace dov {
namespace {

constexpr char passwordCharacters[] = "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789!?_=+-";
constexpr char untoldKey[] = "DefaultKeyUntoldTransfer";
constexpr char eventTimer[] = "sendEvent";
constexpr double eventInterval = 0.1;
// With 0.1 seconds between them, 101 tries last about ten seconds. If the transition takes longer,
// no event is sent.
constexpr int eventTries = 101;

}  // namespace

void BackupManager::initData() { AwsBridgeForBackup::initCognito(); }

BackupManager::BackupStatus BackupManager::getBackupStatus() {
    // The number is stored in the save, so the values of the enum must not change.
    return static_cast<BackupStatus>(UserData::getInstance()->getBackupStatus());
}

bool BackupManager::setBackupStatus(BackupStatus status) {
    return UserData::getInstance()->setBackupStatus(status);
}

bool BackupManager::needRegisterPassword() {
    return AwsBridgeForBackup::hasBackupId() && UserData::getInstance()->getDidRegisterPassword() == 0;
}

bool BackupManager::validatePasword(const std::string& password) {
    return !password.empty() && password.find_first_not_of(passwordCharacters) == std::string::npos;
}

bool BackupManager::recordBackup() {
    return transaction([] {
        TimeData::getInstance()->setLastBackupTime(deviceClock::seconds());
        // Only NO_BACKUP moves on to HAVE_BACKUP here. DID_USE_BACKUP stays, because only the
        // cloud's flag or a restore may lift it.
        if (getBackupStatus() == NO_BACKUP) setBackupStatus(HAVE_BACKUP);
    });
}

bool BackupManager::giveFirstBackupReward() {
    UserData& player = *UserData::getInstance();
    return transaction([&] {
        // The flag is checked and set in the same transaction as the reward: the first call adds
        // 10 and sets it to 1, a second call stops here.
        if (player.getFirstBackupDiaGetFlag() != 0) return false;
        player.increaseDia(firstBackupDia, true);
        return player.setFirstBackupDiaGetFlag(1);
    });
}

BackupManager::Untold BackupManager::getUntold() { return static_cast<Untold>(settings().getInt(untoldKey)); }

void BackupManager::setUntold(Untold transfer) {
    settings().set(untoldKey, static_cast<int>(transfer));
    // Written out at once, because the value is meant for the next start and must outlast a kill
    // of the game.
    settings().flush();
}

void BackupManager::checkBackupFlag() {
    AwsBridge::initCognito();
    AwsBridge::checkBackupFlag(
        [](bool isOwn) { director().post([isOwn] { getInstance()->takeFlag(isOwn); }); });
}

void BackupManager::takeFlag(bool isOwn) {
    const BackupStatus before = getBackupStatus();
    setBackupStatus(isOwn ? HAVE_BACKUP : DID_USE_BACKUP);
    // Only a switch between the two states sends an event. From DID_USE_BACKUP with `isOwn` true
    // the popup is hidden; from NO_BACKUP only the status changes.
    if (before != (isOwn ? DID_USE_BACKUP : HAVE_BACKUP)) return;
    // Waits for the transition, because the title screen calls this while it fades in.
    const auto sendAfterTransition = [this, isOwn] {
        if (director().isInTransition()) return;
        timers.cancel(eventTimer);
        (isOwn ? events::hideBackupDidUsePopup : events::showBackupDidUsePopup).send();
    };
    timers.every(eventTimer, eventInterval, sendAfterTransition, eventTries);
}

}  // namespace dov
