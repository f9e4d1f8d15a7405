/*
 * Checks how a save is packed, sent, fetched and restored, with scripted answers in place of the
 * Java side and the network. A request usually runs through AwsBridgeForBackup, gets its answer
 * from cloudSays() through a slot of PendingAnswers, and ends in an event whose name is added to
 * heard. The tests read that string with after(), which also empties it, so the order of the
 * checks matters. The saves are real files below folder(), and devices::startOn() moves the game
 * from one simulated device to another.
 */
#include <algorithm>

#include "engine/base/Format.h"
#include "engine/base/Log.h"
#include "engine/io/PropertyList.h"
#include "engine/java/Java.h"
#include "game/app/startup/GameApplication.h"
#include "game/backup/AwsBridge.h"
#include "game/backup/AwsBridgeForBackup.h"
#include "game/backup/Events.h"
#include "game/backup/GooglePlusManager.h"
#include "game/backup/PendingAnswers.h"
#include "game/core/RandManager.h"
#include "game/core/TimeManager.h"
#include "game/core/UserData.h"
#include "game/core/save/EncryptSQLite.h"
#include "tests/game/backup/Devices.h"
#include "tests/support/GameTest.h"
#include "tests/support/TestSave.h"

namespace dov {
namespace {

using Slot = PendingAnswers::Slot;

// The bytes FF FF FE 21 become ///+IQ== in Base64 and ab becomes YWI=. The slashes are escaped,
// the members stand in alphabetical order and there are no spaces; the comparison is byte for
// byte.
TEST(BackupPayload, IsWrittenAsOtherDevicesExpectIt) {
    EXPECT_EQ((BackupPayload{"\xFF\xFF\xFE!", "ab", "0f"}.toJson()),
              R"({"BackupData":"\/\/\/+IQ==","DeviceIdForBackup":"0f","UserDefault":"YWI="})");
}

TEST(BackupPayload, IsReadInAnySpellingButOnlyWhole) {
    const auto read = BackupPayload::fromJson(
        R"({ "UserDefault": "\u0059WI=", "new": 1, "DeviceIdForBackup": "", "BackupData": "//\/+IQ==" })");
    ASSERT_TRUE(read);
    EXPECT_EQ(read->database, "\xFF\xFF\xFE!");
    EXPECT_EQ(read->settings, "ab");
    // Refused are, in this order, empty text, an array, a missing device id, a device id that is a
    // number, an empty database, a character outside Base64 and a missing closing brace.
    for (const char* text : {"", "[]", R"({"BackupData":"YWI=","UserDefault":"YWI="})",
                             R"({"BackupData":"YWI=","DeviceIdForBackup":7,"UserDefault":"YWI="})",
                             R"({"BackupData":"","DeviceIdForBackup":"0f","UserDefault":"YWI="})",
                             R"({"BackupData":"YWI=","DeviceIdForBackup":"0f","UserDefault":"Y*I="})",
                             R"({"BackupData":"YWI=","DeviceIdForBackup":"0f","UserDefault":"YWI=")"})
        EXPECT_FALSE(BackupPayload::fromJson(text)) << text;
}

/// The game without a Java side; `heard` collects the names of the backup's events.
class BackupRules : public GameTest {
  protected:
    // The names are joined without a separator, so two events in a row read as one long string.
    // The last event carries a status, which is written out as a number.
    BackupRules() {
        for (auto* event : {&events::backupDataDidUpload, &events::backupDataFailedToGetURL,
                            &events::backupDataFailedToUpload, &events::backupDataRegisterError,
                            &events::backupRestoreDidFinish, &events::backupRestoreFailedToGetURL,
                            &events::backupRestoreIdInvalid, &events::backupRestoreFailedToGetData,
                            &events::backupRestoreFetchedDataInvalid, &events::backupRestoreFailedToSaveData,
                            &events::showBackupDidUsePopup, &events::hideBackupDidUsePopup})
            listeners.on(*event, [this, event] { heard += event->name; });
        listeners.on(events::backupFinished, [this](int status) { heard += format("finished %d", status); });
    }

    // Waits before it reads, so that events arriving during the wait are included. Emptying the
    // string means that a check sees just what came since the previous one.
    std::string after(double seconds) {
        wait(seconds);
        return std::exchange(heard, "");
    }
    // Delivers a successful answer. Failures are reached by other ways: a Java method that does
    // not exist, or silence until the time limit.
    static void cloudSays(Slot slot, const std::string& text) {
        PendingAnswers::getInstance()->answer(slot, true, text);
    }
    // Compares beginnings, so a name alone counts calls with whatever arguments, while a name with
    // arguments counts those alone. The calls add up until java::forget().
    static auto calls(const std::string& beginning) {
        return std::ranges::count_if(java::asked(),
                                     [&](const std::string& call) { return call.starts_with(beginning); });
    }
    static Property settingsFile() {
        EXPECT_TRUE(UserDefaultManager::getInstance()->saveData());
        return propertyList::parse(files::read(UserDefaultManager::getTmpFilePath()));
    }
    /// Makes a backup of an advanced save on one device, and then starts the game on another.
    BackupPayload backupFromElsewhere(const std::function<void()>& change = [] {}) {
        // A new folder for each backup keeps several sources within one test apart.
        devices::startOn(folder() + format("source%d/", ++sources));
        devices::becomeLatePlayer();
        // The lock on the source is looked for under this id after a restore.
        SystemData::create()->setBackupId("source");
        change();
        // The change is made before packing, so it is part of the payload; value() throws if
        // packing fails, and the test then stops here instead of working with an empty backup.
        const BackupPayload payload = saveTransfer::pack().value();
        devices::startOn(folder());
        UserData::getInstance();
        return payload;
    }

    int sources = 0;
    std::string heard;
    Listeners listeners;
};

TEST_F(BackupRules, SettingsTravelWithTheirPresentValuesAndOnlyWhenSet) {
    EXPECT_TRUE(settingsFile().map().empty()) << "settings that were never changed must not be copied";
    // Three of these seven do not appear in the first result: unlock_tutorial_15, NoteNewFlagSound
    // and DefaultKeySpecialShopv1_1. The last is left out while it is true and appears once it is
    // false.
    for (const char* key :
         {"DefaultKeyCanPlaySound", "DefaultKeySpecialShopv1_1", "unlock_tutorial_15", "unlock_tutorial_22",
          "DefaultKeyNewFlag_7", "new_recipe_key_roast", "NoteNewFlagSound"})
        settings().set(key, true);
    SystemData::create()->setBackupId("device");
    // Writes and reads the file anew at each call, and marks a key with + for true and - for
    // false. The keys come in byte order, capitals first.
    const auto keys = [] {
        std::string all;
        const Property file = settingsFile();
        for (const auto& [key, entry] : file.map()) all += key + (entry.flag() ? "+ " : "- ");
        return all;
    };
    EXPECT_EQ(keys(),
              "DefaultKeyCanPlaySound+ DefaultKeyNewFlag_7+ new_recipe_key_roast+ unlock_tutorial_22+ ");
    for (const char* key : {"DefaultKeyCanPlaySound", "DefaultKeySpecialShopv1_1", "unlock_tutorial_38"})
        settings().set(key, false);
    EXPECT_EQ(keys(),
              "DefaultKeyCanPlaySound- DefaultKeyNewFlag_7+ DefaultKeySpecialShopv1_1- new_recipe_key_roast+ "
              "unlock_tutorial_22+ unlock_tutorial_38- ");
}

TEST_F(BackupRules, ASettingsFileChangesOnlyListedKeysAndLeavesNoneOfTheOldOnes) {
    UserDefaultManager& list = *UserDefaultManager::getInstance();
    // Two more keys are listed here so that the types for real numbers and text are covered as
    // well.
    list.setBackupKey("real", UserDefaultManager::BackupType::singleReal);
    list.setBackupKey("text", UserDefaultManager::BackupType::text);
    SystemData::create()->setBackupId("mine");
    settings().set("unlock_tutorial_15", false);
    // Of the five entries two are not taken over: the device id, because this device keeps its
    // own, and DefaultKeyCanPlaySound, because text is no flag. The characters <&> must survive
    // the way through the file. The old unlock_tutorial_15 is gone afterwards.
    EXPECT_TRUE(list.loadData(settingsBackupFile::write({{"DefaultKeyDeviceId", std::string("theirs")},
                                                         {"DefaultKeyCanPlaySound", std::string("no flag")},
                                                         {"DefaultKeyNewAchievement", 3},
                                                         {"real", 100.0},
                                                         {"text", std::string("<&>")}})));
    // Reads the settings back from their file, so the comparison is about what was stored and not
    // about values still in memory.
    settings().load();
    EXPECT_EQ(settings().all(), (settingsBackupFile::Values{{"DefaultKeyDeviceId", std::string("mine")},
                                                            {"DefaultKeyNewAchievement", 3},
                                                            {"real", 100.0},
                                                            {"text", std::string("<&>")}}));
}

TEST_F(BackupRules, IdsAreMadeOnceAndGivenUpWhenAllAreTaken) {
    std::string id;
    const auto take = [&](const std::string& made) { id = made; };
    // Every id that is tried counts as taken, so both registrations have to give up: each reports
    // one error, and take is not called.
    java::answerWith("AwsManager", "checkDeviceIDExist", true);
    java::answerWith("AwsForBackupManager", "checkBackupIdExist", true);
    AwsBridge::registerDeviceIDToDDB(take);
    AwsBridgeForBackup::registerBackupId(take);
    EXPECT_EQ(after(0), "NotifBackupDataRegisterErrorNotifBackupDataRegisterError");
    EXPECT_EQ(id, "");
    EXPECT_FALSE(AwsBridgeForBackup::hasBackupId());

    java::forget();
    AwsBridge::registerDeviceIDToDDB(take);
    // The second request finds the device id of the first, so just one registration reaches the
    // Java side. A backup id, in contrast, is made anew at each call below.
    AwsBridge::registerDeviceIDToDDB(take);
    EXPECT_EQ(id.size(), 32u);
    EXPECT_EQ(calls("AwsManager.registerDeviceIDToDDB"), 1);
    // Thirty ids of 16 characters give 480 characters, enough for an O or a 0 to show up if the
    // alphabet had them.
    for (int i = 0; i < 30; ++i) {
        AwsBridgeForBackup::registerBackupId(take);
        EXPECT_EQ(id.size(), 16u);
        EXPECT_EQ(id.find_first_of("O0"), std::string::npos);
    }
    EXPECT_EQ(SystemData::create()->getBackupIdForAws(), id);
}

TEST_F(BackupRules, IdsCannotBeDerivedFromTheGamesDice) {
    // A copy of the state of the game's random engine. It is put back between two draws, so ids
    // taken from that engine would come out equal.
    const std::mt19937 dice = RandManager::getInstance()->getEngine();
    for (const auto& draw : {AwsBridge::generateHash, AwsBridgeForBackup::generateBackupId}) {
        const std::string id = draw();
        RandManager::getInstance()->setEngine(dice);
        EXPECT_NE(draw(), id);
    }
}

TEST_F(BackupRules, EveryRequestEndsOnceAndOnlyTheNewestHearsIt) {
    const auto ask = [this](const std::string& name) {
        AwsBridgeForBackup::checkBackupIdForAwsExist("ID",
                                                     [this, name](bool success, const std::string& result) {
                                                         heard += name + (success ? result : "failed");
                                                     });
    };
    // No answer is prepared for the method yet. The failure must not arrive within the call
    // itself, only shortly afterwards, so that a caller can finish its own work first.
    ask("missing method ");
    EXPECT_EQ(heard, "");
    EXPECT_EQ(after(0.1), "missing method failed");

    // Without a value the method exists but leaves the request open until cloudSays() or the time
    // limit ends it.
    java::answerWith("AwsForBackupManager", "checkBackupIdForAwsExist");
    ask("first ");
    ask("second ");
    cloudSays(Slot::checkBackupId, "OK");
    cloudSays(Slot::checkBackupId, "again");
    // The wait is longer than the time limit, so it also shows that the replaced first request
    // does not fail later on, and that the answered second one does not end twice.
    EXPECT_EQ(after(31), "second OK");

    ask("silence ");
    // The limit lies between 29 and 31 seconds. An answer that comes after it finds nobody
    // waiting.
    EXPECT_EQ(after(29), "");
    EXPECT_EQ(after(2), "silence failed");
    cloudSays(Slot::checkBackupId, "too late");
    EXPECT_EQ(after(0), "");
}

TEST_F(BackupRules, APasswordLeavesAsItsDigestAndCountsOnlyForItsOwnId) {
    SystemData::create()->setBackupIdForAws("MINE");
    // The foreign id comes first: the check at the start of the second round shows that its
    // password did not count for this device.
    for (const std::string id : {"FOREIGN", "MINE"}) {
        EXPECT_TRUE(BackupManager::needRegisterPassword());
        AwsBridgeForBackup::registerPassword(id, "abc", {});
        // Looks at the latest call, so nothing else may be asked of the Java side between the
        // registration and this line.
        EXPECT_NE(java::asked().back().find("900150983cd24fb0d6963f7d28e17f72"), std::string::npos);
        cloudSays(Slot::registerPassword, "");
    }
    EXPECT_FALSE(BackupManager::needRegisterPassword());
    // The new backup id has no password yet, so the one registered for MINE no longer counts.
    AwsBridgeForBackup::registerBackupId({});
    EXPECT_TRUE(BackupManager::needRegisterPassword()) << "a backup without a password can't be restored";
}

TEST_F(BackupRules, TransfersEndByTheStatusOfTheirAnswer) {
    // A restore tells more than an upload: 404 means that the id is invalid, and 200 with an
    // unreadable body means invalid data. 204 is a failure both ways, although it belongs to the
    // successful statuses of HTTP.
    const std::tuple<int, const char*, const char*> cases[] = {
        {200, "NotifBackupDataDidUploadToS3", "NotifBackupRestoreFetchedDataInvalid"},
        {204, "NotifBackupDataFailedToUploadToS3", "NotifBackupRestoreFailedToGetData"},
        {404, "NotifBackupDataFailedToUploadToS3", "NotifBackupRestoreIdInvalid"},
        {-1, "NotifBackupDataFailedToUploadToS3", "NotifBackupRestoreFailedToGetData"}};
    for (const auto& [status, upload, download] : cases) {
        answer("https://cloud/save", {status, "no payload"});
        AwsBridgeForBackup::backupStart();
        // A transfer has two steps: the cloud first names an address, and the data then goes to or
        // comes from there. Upload and download use the same one here, so a single prepared answer
        // serves both.
        cloudSays(Slot::uploadUrl, "https://cloud/save");
        EXPECT_EQ(after(0.1), upload);
        AwsBridgeForBackup::startRestore("ID");
        cloudSays(Slot::restoreUrl, "https://cloud/save");
        EXPECT_EQ(after(0.1), download);
    }
}

TEST_F(BackupRules, NothingIsUploadedOfASaveThatCannotBeReadWhole) {
    UserData::getInstance();
    const auto upload = [this] {
        AwsBridgeForBackup::uploadBackupData("https://cloud/save", {});
        // The failure has to come before a request is made, or part of a save could replace a good
        // backup.
        EXPECT_EQ(http::underWay(), 0);
        return after(0);
    };
    // A directory in the place of the temporary file keeps the settings from being written. It is
    // removed before the second case, so that the shortened database is the sole reason there.
    std::filesystem::create_directory(UserDefaultManager::getTmpFilePath());
    EXPECT_EQ(upload(), "NotifBackupDataFailedToUploadToS3");
    std::filesystem::remove(UserDefaultManager::getTmpFilePath());
    const std::string path = EncryptSQLite::getInstance()->getDbPath();
    files::write(path, files::read(path).substr(0, 8192));
    EXPECT_EQ(upload(), "NotifBackupDataFailedToUploadToS3");
}

TEST_F(BackupRules, ABadPayloadChangesNothing) {
    const BackupPayload good = backupFromElsewhere();
    // Puts other bytes into one member of a good payload, so the rest of it cannot be the reason
    // for a refusal.
    const auto with = [&](std::string BackupPayload::* member, const std::string& bytes) {
        BackupPayload payload = good;
        payload.*member = bytes;
        return payload.toJson();
    };
    std::string garbled = good.database;
    // Overwrites 4096 bytes in the middle and keeps the length, so a check of the size alone would
    // not notice.
    garbled.replace(garbled.size() / 2, 4096, 4096, 'x');
    devices::startOn(folder() + "foreign/");
    SQLiteBase::open().execute("pragma rekey='another'");
    // The database is closed before its file is read, so that the file holds the result of the new
    // key.
    ShakeQL::close();
    const std::string foreignKey = files::read(folder() + "foreign/data.db");
    // The statement runs on the source before packing. The result is an intact, readable database,
    // so it has to be refused for what it contains.
    const auto changedBy = [&](const char* sql) {
        return backupFromElsewhere([&] { SQLiteBase::open().execute(sql); }).toJson();
    };
    const std::pair<const char*, std::string> cases[] = {
        {"cut text", good.toJson().substr(0, 9000)},
        {"cut database",
         with(&BackupPayload::database, good.database.substr(0, good.database.size() - 4096))},
        {"garbled database", with(&BackupPayload::database, garbled)},
        {"another key", with(&BackupPayload::database, foreignKey)},
        {"cut settings", with(&BackupPayload::settings, good.settings.substr(0, good.settings.size() / 2))},
        {"newer game", backupFromElsewhere([] { SystemData::create()->setDBVersion("3.1.0"); }).toJson()},
        {"write-ahead log", changedBy("pragma journal_mode=wal")},
        {"no player", changedBy("update userdata set value=2 where key='is_initialized'")},
        {"trigger", changedBy("create trigger t after insert on system_data begin select 1; end")},
        {"view",
         changedBy("alter table system_data rename to s; create view system_data as select * from s")}};
    // Taken after the cases are built, because building them switches between devices.
    const std::string before = devices::wholeSave();
    for (const auto& [name, text] : cases) {
        SCOPED_TRACE(name);
        AwsBridgeForBackup::saveBackupData(text);
        EXPECT_EQ(after(0), "NotifBackupRestoreFetchedDataInvalid");
        EXPECT_EQ(devices::wholeSave(), before);
    }
    // A directory that is not empty cannot be replaced by a file. The payload is good this time,
    // so the event names the saving and not the data as the reason.
    std::filesystem::create_directories(folder() + "data.db.new/in the way");
    AwsBridgeForBackup::saveBackupData(good.toJson());
    EXPECT_EQ(after(0), "NotifBackupRestoreFailedToSaveData");
    EXPECT_EQ(devices::wholeSave(), before);
    // Neither the refused payloads nor the failed saving may lock the device that the backup came
    // from.
    EXPECT_EQ(calls("AwsManager.changeBackupFlag"), 0);
}

TEST_F(BackupRules, ARestoreLocksTheSourceUnlessThatIsThisDevice) {
    const std::string text = backupFromElsewhere([] {
                                 SystemData::create()->setDBVersion("3.0.0.2");
                                 // The source's own backup id must not come along; the id under
                                 // which the save was downloaded takes its place.
                                 SystemData::create()->setBackupIdForAws("SOMEBODYELSE");
                             }).toJson();
    // The calls add up over both rounds: none after restoring on the source itself, one after
    // restoring on another device.
    for (const auto& [device, marks] : {std::pair{"source", 0}, {"another", 1}}) {
        SystemData::create()->setBackupId(device);
        AwsBridgeForBackup::saveBackupData(text, "DOWNLOADED");
        EXPECT_EQ(after(0), "NotifBackupRestoreDidFinish");
        EXPECT_EQ(SystemData::create()->getBackupIdForAws(), "DOWNLOADED");
        EXPECT_EQ(UserData::getInstance()->getDiamond(), 2000);
        EXPECT_EQ(calls("AwsManager.changeBackupFlag(\"source\", false)"), marks);
    }
}

TEST_F(BackupRules, APlayerMayLeaveAndReturnAfterRestoringTheSaveOfAnOlderGame) {
    const std::string text = backupFromElsewhere([] {
                                 SystemData::create()->setDBVersion("3.0.0.2");
                                 // Without this table the save looks like one from a game that did
                                 // not have it yet.
                                 SQLiteBase::open().execute("drop table dia_exchange");
                             }).toJson();
    AwsBridgeForBackup::saveBackupData(text, "DOWNLOADED");
    EXPECT_EQ(after(0), "NotifBackupRestoreDidFinish");
    // Nothing is compared afterwards; the call itself has to get through with the restored save.
    TimeManager::getInstance()->requestTimestamp();
}

TEST_F(BackupRules, SettingsThatCouldNotBeWrittenFollowAtTheNextLaunch) {
    const BackupPayload payload = backupFromElsewhere();
    const std::string obstacle = folder() + "settings.xml.part";
    // The directory blocks the file through which the settings are written, while the database can
    // still be saved. The restore therefore counts as done, and the error goes to the log.
    std::filesystem::create_directory(obstacle);
    expectError("The settings could not be written");
    EXPECT_EQ(saveTransfer::restore(payload), saveTransfer::Outcome::done);
    frameLoop::clear();
    std::filesystem::remove(obstacle);
    settings().load();
    // The backup's value has not arrived at this point; the settings are still those of before.
    EXPECT_EQ(settings().getInt("DefaultKeyNewAchievement"), 0);
    GameApplication game;
    ASSERT_TRUE(game.applicationDidFinishLaunching());
    // The default is true, so false can only come from the backup's settings, which the launch has
    // put in place.
    EXPECT_FALSE(settings().getBool("DefaultKeyCanPlaySound", true));
}

TEST_F(BackupRules, TheCloudsFlagMovesTheStatusAndTellsOnlyChanges) {
    SystemData::create()->setBackupId("device");
    BackupManager::setBackupStatus(BackupManager::HAVE_BACKUP);
    // The rows follow on from one another: 98 leaves things quiet, the first 99 moves the status
    // to 3 and shows the popup, the second 99 changes nothing and is silent, and 100 returns to 2
    // and hides it.
    const std::tuple<int, int, const char*> checks[] = {{98, 2, ""},
                                                        {99, 3, "kNotifShowBackupDidUsePopup"},
                                                        {99, 3, ""},
                                                        {100, 2, "kNotifHideBackupDidUsePopup"}};
    for (const auto& [flag, status, told] : checks) {
        java::answerWith("AwsManager", "checkBackupFlag", flag);
        BackupManager::getInstance()->checkBackupFlag();
        EXPECT_EQ(after(1), told);
        EXPECT_EQ(BackupManager::getBackupStatus(), status);
    }
}

TEST_F(BackupRules, ABackupDoesNotUnlockADeviceThatWasTakenOver) {
    // Recording a backup moves NO_BACKUP to HAVE_BACKUP, but DID_USE_BACKUP stays. It succeeds in
    // both cases, so the return value does not tell whether the status has changed.
    for (const auto& [before, then] : {std::pair{BackupManager::NO_BACKUP, BackupManager::HAVE_BACKUP},
                                       {BackupManager::DID_USE_BACKUP, BackupManager::DID_USE_BACKUP}}) {
        BackupManager::setBackupStatus(before);
        EXPECT_TRUE(BackupManager::recordBackup());
        EXPECT_EQ(BackupManager::getBackupStatus(), then);
    }
}

TEST_F(BackupRules, TheRewardIsPaidWholeAndOnce) {
    const int before = UserData::getInstance()->getDiamond();
    // A failed write must leave the dia as they were. By the end of this call the reward has been
    // paid once, so the next attempt is refused.
    failEachWrite(BackupManager::giveFirstBackupReward,
                  [&] { return UserData::getInstance()->getDiamond() == before; });
    EXPECT_FALSE(BackupManager::giveFirstBackupReward());
    EXPECT_EQ(UserData::getInstance()->getDiamond(), before + 10);
}

TEST_F(BackupRules, TheSavedGameEndsWithItsLastReportOrItsFirstError) {
    GooglePlusManager& savedGame = *GooglePlusManager::getInstance();
    const auto reports = [&](std::initializer_list<int> statuses) {
        for (const int status : statuses) savedGame.finishedProcess(status);
        return after(0);
    };
    savedGame.saveGameData();
    EXPECT_EQ(after(0.1), "finished 100") << "the Java side lacks the method";

    java::answerWith("GooglePlusManager", "googlePlusSaveExecuteAfterConfirm");
    savedGame.saveGameData();
    // 7 ends the saving at once, while 1 alone does not. The next saving needs three reports of 1,
    // so the one given here must not be carried over to it.
    EXPECT_EQ(reports({1, 7}), "finished 7");
    savedGame.saveGameData();
    EXPECT_EQ(reports({1, 1}), "");
    EXPECT_EQ(reports({1}), "finished 1");
    // After a regular end the time limit must not report a second one.
    EXPECT_EQ(after(121), "");
}

TEST_F(BackupRules, ASavedGameThatIsDamagedOrLateReplacesNothingAndLocksNobody) {
    const BackupPayload good = backupFromElsewhere();
    java::answerWith("GooglePlusManager", "googlePlusSignIn");
    GooglePlusManager& savedGame = *GooglePlusManager::getInstance();
    // The first case has a damaged database in good time, the second a good one after the time
    // limit. The settings are good in both, so they cannot be the cause.
    const std::tuple<std::string, double, const char*> cases[] = {{"no save", 0, "finished 102"},
                                                                  {good.database, 121, "finished 100"}};
    for (const auto& [database, delay, end] : cases) {
        savedGame.signIn();
        const std::string before = devices::wholeSave();
        wait(delay);
        files::write(folder() + "data.db.loaded", database);
        files::write(folder() + "userdefault_backup.xml.loaded", good.settings);
        // Names the device to be locked if the restore succeeds. As neither case does, no call for
        // it may be found at the end.
        savedGame.updateDeviceID("source");
        savedGame.finishedProcess(4);
        savedGame.finishedProcess(4);
        // In the late case the end was already heard during the wait, and the two reports after it
        // must add nothing.
        EXPECT_EQ(after(0), end);
        EXPECT_EQ(devices::wholeSave(), before);
    }
    EXPECT_EQ(calls("AwsManager.changeBackupFlag"), 0);
}

}  // namespace
}  // namespace dov
