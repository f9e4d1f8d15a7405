/*
 * Lists the steps of the cloud backup so that each can be started alone. Device registration goes
 * through AwsBridge, the backup and password steps through AwsBridgeForBackup. The ids they use
 * come from SystemData, so the order of taps matters: the password and check rows work with the
 * backup id stored at that moment.
 */
#include "game/debug/services/BackupToAwsDebugScene.h"

#include "game/backup/AwsBridge.h"
#include "game/backup/AwsBridgeForBackup.h"
#include "game/backup/BackupManager.h"
#include "game/backup/screens/BackupPasswordEnterPopup.h"
#include "game/backup/screens/BackupRenewalPopup.h"
#include "game/backup/screens/BackupRestorePopup.h"
#include "game/core/SystemData.h"
#include "game/core/UserData.h"
#include "game/core/save/EncryptSQLite.h"

namespace dov {

namespace {

using Cloud = AwsBridgeForBackup;

// Shared by registration and check, so that both send the same password.
constexpr char testPassword[] = "testtest";
// Takes any number of arguments of any type, and so fits callbacks with different signatures.
constexpr auto ignoreAnswer = [](const auto&...) {};

// Called at the tap and not while the list is built, so a newly stored id is used.
std::string storedBackupId() { return SystemData::create()->getBackupIdForAws(); }

void createDeviceId() {
    // A device that already has an id gets only a message and isn't registered again.
    if (!SystemData::create()->getBackupId().empty()) return debug::tell("Already created.");
    AwsBridge::registerDeviceIDToDDB(ignoreAnswer);
}

/// Checks sample passwords, to watch the rule in a debugger. It accepts the first seven.
void tryPasswordRule() {
    // The results are dropped, so the list shows nothing after a tap.
    for (const char* const sample :
         {"abcdefgh", "abcdEFGHI", "abcdEFGH1234", "abcdEFGH1234!?", "abcdEFGH1234!?-_", "abcdEFGH1234!?_",
          "abcdEFGH1234!?-_=+", "abcdEFGH1234@", "abcdEFGH1234.", "abcdEFGH1234;",
          "abcdEFGH1234:", "abcdEFGH1234&", "abcdEFGH1234!?$@#%&+=", "abcdEFGH!@#$%^&*()~=+",
          "あいうえおかきくけこさし", "あabcdeFGHIJ12"})
        BackupManager::validatePasword(sample);
}

}  // namespace

bool BackupToAwsDebugScene::init() {
    // Each bridge has its own setup, and both are started before a row can be tapped.
    AwsBridge::initCognito();
    Cloud::initCognito();
    // The last row has no action and just displays the device id. It is read here, so an id
    // created by the first row appears only when the scene is opened again.
    const DebugRows steps{
        {"Create DeviceId", createDeviceId},
        {"Register", [] { Cloud::registerBackupId(ignoreAnswer); }},
        {"Backup", Cloud::backupStart},
        {"checkDB", [] { EncryptSQLite::getInstance()->snapshot(); }},
        {"RestorePopup", [] { BackupRestorePopup::create()->show(); }},
        {"RenewalPopup", [] { BackupRenewalPopup::create()->show(); }},
        {"Password Popup", [] { BackupPasswordEnterPopup::create()->show(); }},
        {"Register Password", [] { Cloud::registerPassword(storedBackupId(), testPassword, ignoreAnswer); }},
        {"BackupId Exist Check", [] { Cloud::checkBackupIdForAwsExist(storedBackupId(), ignoreAnswer); }},
        {"BackupId And Password Check",
         [] { Cloud::checkBackupIdAndPasswordMatch(storedBackupId(), testPassword, ignoreAnswer); }},
        {"Reset Password Register Flag", [] { UserData::getInstance()->setDidRegisterPassword(0); },
         "Reset Password Register Flag", "Debug"},
        {"Regex debug", tryPasswordRule},
        {"delete backup id", [] { SystemData::create()->setBackupIdForAws(""); }, "Delete backup id",
         "Debug"},
        {SystemData::create()->getBackupId()},
    };
    return DebugListScene::init(steps, indexed);
}

}  // namespace dov
