/*
 * Drives GooglePlusManager from three buttons. Each one stores the process to run after the
 * sign-in and then starts the sign-in, so saving and loading take the same path through
 * signInTo(). The HUD shown at that point stays until backupFinished or signInFailed arrives.
 * Opening the scene also prepares settings whose stored values differ from the backed-up ones,
 * which makes a restore visible.
 */
#include "game/debug/services/DebugGooglePlusScene.h"

#include "engine/io/Settings.h"
#include "game/backup/Events.h"
#include "game/backup/UserDefaultManager.h"

namespace dov {

bool DebugGooglePlusScene::init() {
    if (!DebugScreen::init()) return false;
    addFlatBackButton();
    addFlatButton({"バックアップ1", [this] { backUpAs("123456789"); }}, visibleCenter + Vec2{0, 150});
    addFlatButton({"バックアップ2", [this] { backUpAs("123456789x"); }}, visibleCenter);
    addFlatButton({"データの復元", [this] { signInTo(GooglePlusManager::load); }},
                  visibleCenter - Vec2{0, 150});
    on(events::backupFinished, [this] { hideHUD(); });
    on(events::signInFailed, [this] { hideHUD(); });
    prepareTestSettings();
    return true;
}

void DebugGooglePlusScene::backUpAs(const std::string& deviceId) {
    GooglePlusManager::getInstance()->setDeviceID(deviceId);
    signInTo(GooglePlusManager::save);
}

void DebugGooglePlusScene::signInTo(GooglePlusManager::AfterSigninProcess process) {
    showHUD();
    // Set before signIn(), so that the process is already in place when the sign-in completes.
    GooglePlusManager::getInstance()->setAfterSignInProcess(process);
    GooglePlusManager::getInstance()->signIn();
}

/// Creates a setting of each type, with another value in the backup file.
void DebugGooglePlusScene::prepareTestSettings() {
    using Type = UserDefaultManager::BackupType;
    const struct {
        const char* key;
        Type type;
        Settings::Value inFile;
        Settings::Value inStore;
    } samples[] = {
        {"bool1", Type::boolean, true, false},
        {"integer1", Type::integer, 100, 10},
        {"float1", Type::singleReal, 0.1, 100.0},
        {"double1", Type::doubleReal, 0.2, 200.0},
        {"string1", Type::text, std::string("sample"), std::string("1234567890")},
    };
    for (const auto& sample : samples) {
        settings().set(sample.key, sample.inFile);
        UserDefaultManager::getInstance()->setBackupKey(sample.key, sample.type);
    }
    // Has to run between the two loops: it saves while integer1 is 100, and the next loop sets the
    // setting to 10. A restore is then recognised by the 100 coming back.
    UserDefaultManager::getInstance()->saveData();
    for (const auto& sample : samples) settings().set(sample.key, sample.inStore);
    settings().flush();
}

}  // namespace dov
