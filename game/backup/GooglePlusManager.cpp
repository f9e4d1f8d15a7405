/*
 * Saves and loads through the game services' saved game, whose files the Java side moves. A
 * request first prepares its state, then calls Java and waits for a fixed number of success
 * reports under one time limit. finishedProcess() counts them, restores the files after the last
 * report of a load, and sends the result. `loadingFrom` has a value only during a load, even if
 * the device is still unknown, and so tells the two directions apart.
 */
#include "game/backup/GooglePlusManager.h"

#include <utility>

#include "engine/io/Files.h"
#include "engine/java/Java.h"
#include "game/backup/AwsBridge.h"
#include "game/backup/Events.h"
#include "game/backup/SaveTransfer.h"
#include "game/backup/UserDefaultManager.h"
#include "game/core/SystemData.h"
#include "game/services/AdManager.h"

namespace dov {
namespace {

constexpr java::Class savedGames{"jp/velmora/pravutils/GooglePlusManager"};
constexpr char databaseFile[] = "data.db";
constexpr int reportsOfLoad = 2;
constexpr int reportsOfSave = 3;
constexpr double timeLimit = 120;  // the player may have to sign in first
constexpr char failureTimer[] = "failure";

/// Reads and deletes a file that the Java side has loaded. Java writes such files next to the ones in use.
std::string takeLoaded(const std::string& name) {
    const std::string path = files::writableFolder() + name + ".loaded";
    std::string bytes = files::read(path);
    // Deleted even if the restore is refused later, so that the next load can't pick up old files.
    files::remove(path);
    return bytes;
}

}  // namespace

void GooglePlusManager::initData() {
    AwsBridge::initCognito();
    deviceId = SystemData::create()->getBackupId();
}

void GooglePlusManager::signIn() {
    AdManager::getInstance()->disableBackgroundResumeAdTemp();
    const bool isSave = process == save;
    if (isSave && !prepareSave()) return;
    // An empty string, unlike no value, marks a running load whose source device has not been
    // reported yet.
    if (!isSave) loadingFrom = "";
    await(isSave ? reportsOfSave : reportsOfLoad,
          savedGames.call("googlePlusSignIn", 1, isSave ? "saveSnapshot" : "loadFromSnapshot", databaseFile,
                          UserDefaultManager::fileName, deviceId));
}

void GooglePlusManager::registerAndSignIn() {
    if (hasDeviceId()) return signIn();
    // If no id can be registered, this callback doesn't run. The player then gets
    // backupDataRegisterError and no backupFinished.
    AwsBridge::registerDeviceIDToDDB([this](const std::string& id) {
        setDeviceID(id);
        signIn();
    });
}

void GooglePlusManager::saveGameData() {
    if (prepareSave()) await(reportsOfSave, savedGames.call("googlePlusSaveExecuteAfterConfirm"));
}

void GooglePlusManager::signOut() { savedGames.call("googlePlusSignOut"); }

/// Writes the settings file and checks the database, because the Java side reads both files itself.
bool GooglePlusManager::prepareSave() {
    loadingFrom.reset();
    const bool isReady = saveTransfer::pack().has_value();
    if (!isReady) failSoon(unreadableSave);
    return isReady;
}

// Runs after the Java call, since that is its argument. The count is still set in time, because
// reports are posted to the main thread.
void GooglePlusManager::await(int reports, bool wasAsked) {
    remainingReports = reports;
    hasFailed = false;
    failSoon(noAnswer, wasAsked ? timeLimit : 0);
}

void GooglePlusManager::failSoon(FinishedProcessStatus status, double delay) {
    timers.once(failureTimer, delay, [this, status] { finishedProcess(status); });
}

void GooglePlusManager::finishedProcess(int status) {
    const bool isStep = status == saved || status == loaded;
    // A save starts at 3, so its first two reports leave 2 and 1 and stop here, and the third goes
    // on. An error doesn't wait for the count.
    if (isStep && (hasFailed || --remainingReports > 0)) return;
    timers.cancel(failureTimer);
    // Cleared before the restore, so that a further report can't restore the same load again.
    const std::optional<std::string> source = std::exchange(loadingFrom, std::nullopt);
    if (status == loaded && source) status = restoreLoadedFiles(*source);
    // Set after the restore, because a refused or unwritable save turns `loaded` into a failure.
    hasFailed = status != saved && status != loaded;
    events::backupFinished.send(status);
}

GooglePlusManager::FinishedProcessStatus GooglePlusManager::restoreLoadedFiles(const std::string& source) {
    using saveTransfer::Outcome;
    const Outcome outcome =
        saveTransfer::restore({takeLoaded(databaseFile), takeLoaded(UserDefaultManager::fileName), source});
    if (outcome == Outcome::done) return loaded;
    return outcome == Outcome::refused ? refusedSave : unwritableSave;
}

void GooglePlusManager::updateDeviceID(const std::string& source) {
    // During a load the source is only remembered, and the restore marks it once the save is
    // accepted. Otherwise it is marked at once, unless the transfer has failed.
    if (loadingFrom) {
        loadingFrom = source;
    } else if (!hasFailed) {
        AwsBridge::changeBackupFlag(source, false);
    }
}

void GooglePlusManager::handleAuthError(AuthError) { events::signInFailed.send(); }

}  // namespace dov
