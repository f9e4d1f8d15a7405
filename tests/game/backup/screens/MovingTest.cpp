/*
 * Moves saves between simulated devices through the game's own screens, a real JVM and a simulated
 * cloud in a folder. A typical test makes a backup on the device "old", restores it on "new" and
 * then restarts both to see which one still owns the save. `start` switches devices by ending the
 * game and opening another folder, so whatever isn't stored is lost as in a real restart. Other
 * tests silence or break one step of a transfer, or speak to the cloud directly, and check that
 * save and backup stay whole.
 */
#include <arpa/inet.h>
#include <sys/socket.h>
#include <unistd.h>

#include "desktop/VirtualMachine.h"
#include "engine/base/Format.h"
#include "engine/java/Java.h"
#include "game/backup/AwsBridge.h"
#include "game/backup/PendingAnswers.h"
#include "game/backup/screens/BackupPopup.h"
#include "game/backup/screens/BackupRestorePopup.h"
#include "game/core/TimeData.h"
#include "game/core/UserData.h"
#include "game/core/tables/MD5.h"
#include "game/progress/TutorialManager.h"
#include "game/ui/Routes.h"
#include "tests/game/backup/Devices.h"
#include "tests/game/backup/screens/Forms.h"
#include "tests/support/WithPhone.h"

namespace dov {
namespace {

constexpr char password[] = "Wan-wan_8";
constexpr char replacedNotice[] = "すでに他の端末で使用されています";
// Appears once a restore has also uploaded its save again. If that upload fails, the text
// まだ作成されていません comes instead.
constexpr char movedNotice[] = "元のバックアップデータはこの時点で";
constexpr java::Class backupService{"jp/velmora/pravutils/AwsForBackupManager"};

/// Devices that share one cloud, with a real JVM and real HTTP. Each test begins on the old device.
class JvmMoving : public WithPhone<> {
  protected:
    // A process can create just one JVM, so the whole suite shares the phone. Settings changed by
    // a test must be put back, which `with` does by its third argument.
    static void SetUpTestSuite() { startPhone({{"ads", "off"}}); }

    JvmMoving() {
        http::answerWith({});
        // A cloud folder for each test keeps backups of earlier tests out.
        virtualMachine::set("cloud", folder() + "cloud");
        start("old");
        devices::becomeLatePlayer();
        TutorialManager::setUnlockTutorial(TutorialManager::backupPopup, false);
        TutorialManager::setUnlockTutorial(TutorialManager::backupPassword, true);
    }

    void start(const std::string& device) {
        // The settings in memory still belong to the device being left. `startOn` loads others
        // over them, so they are written first.
        settings().flush();
        devices::startOn(folder() + device);
    }
    void title(const std::string& device) {
        start(device);
        show(routes::start());
        wait(1);
    }

    void backUpAgain() {
        show(BackupPopup::create());
        wait(0.5);
        tap(Vec2{551, 268});
    }
    /// Makes two backups, so that the second also contains the first one's reward and date.
    void backUp() {
        show(BackupPopup::create());
        wait(0.5);
        press("データをバックアップ");
        forms::fill(forms::password, password);
        forms::fill(forms::repeatedPassword, password);
        tap("OK");
        await("パスワードの設定が完了しました");
        back();
        await("初回バックアップが完了しました");
        EXPECT_FALSE(TutorialManager::shouldShowUnlockTutorial(TutorialManager::backupPassword, true));
        back();
        await("ダイヤ10個をプレゼント");
        // After the restart, id and save come from what the device has stored. `backedUp` is read
        // before the second upload, so it already holds the reward and equals what that upload
        // sends.
        start("old");
        id = SystemData::create()->getBackupIdForAws();
        backedUp = devices::wholeSave();
        backUpAgain();
        await("バックアップデータを作成しました");
    }
    void openRestoreForm() {
        show(BackupRestorePopup::create());
        wait(0.5);
        press("データを引き継ぐ");
        press("OK");
    }
    void restore(const std::string& typedId, const std::string& typedPassword) {
        forms::fill(forms::restoreId, typedId);
        forms::fill(forms::restorePassword, typedPassword);
        tap(Vec2{426, 253});
    }
    // A finished restore makes the player leave the game. The first back key closes the message,
    // the second one the farewell, so a test must call `start` or `title` to go on.
    void expectTheEnd() {
        back();
        await("アプリを一度終了いたします");
        back();
        EXPECT_TRUE(until([] { return director().hasEnded(); }));
    }
    /// Expects the save on the new device, and the notice on the old one that it was replaced.
    void expectMoved() {
        // The save is compared before the title opens, so that nothing the title does can change
        // it. Both ids are read while their own device is open.
        start("new");
        EXPECT_EQ(devices::wholeSave(), backedUp);
        const std::string newDevice = SystemData::create()->getBackupId();
        title("new");
        EXPECT_FALSE(sees("OK") || sees(replacedNotice));
        title("old");
        EXPECT_TRUE(sees(replacedNotice));
        EXPECT_EQ(newDevice.size(), 32u);
        EXPECT_NE(SystemData::create()->getBackupId(), newDevice);
    }

    /// Expects the cloud to refuse a backup from the old device, which was replaced.
    void expectRefused(const std::string& backup, const std::function<void()>& backUpOldSave,
                       const std::string& message) {
        // Must run after the move, when the new device owns the backup. The file has to be the
        // same before and after the attempt.
        const std::string newOwners = files::read(folder() + "cloud/" + backup);
        start("old");
        backUpOldSave();
        await(message);
        EXPECT_TRUE(files::read(folder() + "cloud/" + backup) == newOwners);
        title("old");
        EXPECT_TRUE(sees(replacedNotice));
    }

    std::string storedBackup() const { return md5(files::read(folder() + "cloud/backups/" + id)); }
    // Asks Java for an address without any screen. A refused id gives an empty address, which
    // still counts as an answer.
    std::string addressFor(PendingAnswers::Slot slot, const char* method, const std::string& backupId) {
        std::optional<std::string> address;
        PendingAnswers::getInstance()->expect(slot, backupService.call(method, backupId),
                                              [&](bool, const std::string& url) { address = url; });
        EXPECT_TRUE(until([&] { return address.has_value(); }, 40));
        return *address;
    }
    std::string uploadAddress(const std::string& backupId) {
        return addressFor(PendingAnswers::Slot::uploadUrl, "backupStart", backupId);
    }
    std::string downloadAddress(const std::string& backupId) {
        return addressFor(PendingAnswers::Slot::restoreUrl, "getBackupRestoreURL", backupId);
    }
    HttpResponse send(const HttpRequest& request) {
        HttpResponse response;
        // The callback writes to a local variable, so the loop must not end before the request
        // has.
        http::send(request, [&](const HttpResponse& came) { response = came; });
        while (http::underWay() > 0) frame();
        return response;
    }

    std::string id;
    std::string backedUp;
};

TEST_F(JvmMoving, ByIdAndPassword) {
    backUp();
    // The 2010 diamonds include the ten given for the first backup.
    EXPECT_EQ(UserData::getInstance()->getDiamond(), 2010);
    start("new");
    openRestoreForm();
    restore(id, password);
    await(movedNotice);
    expectTheEnd();
    expectMoved();
    expectRefused("backups/" + id, [this] { backUpAgain(); }, "(UPLOAD ERROR)");

    // Neither the password nor its plain MD5 hash may appear in a file of the cloud or the phone.
    for (const std::string& place : {folder() + "cloud", phone->path}) {
        for (const auto& file : std::filesystem::recursive_directory_iterator(place))
            for (const std::string& secret : {std::string(password), md5(password)})
                EXPECT_EQ(files::read(file.path()).find(secret), std::string::npos) << file.path();
    }
}

TEST_F(JvmMoving, ThroughTheSavedGame) {
    const auto load = [this](const std::string& end) {
        start("new");
        const auto popup = show(BackupRestorePopup::create());
        popup->confirm();
        wait(0.5);
        tap("OK");
        await(end);
    };
    // The cloud holds no saved game yet, so the load ends with an error.
    load("エラー番号:3");
    start("old");
    TimeData::getInstance()->setLastBackupTime(1);
    SystemData::create()->setBackupIdForAws("ID");
    UserData::getInstance()->setDidRegisterPassword(1);
    show(BackupPopup::create())->startBackup();
    // Read before the backup completes, since completing it changes the save, and the uploaded
    // copy can't contain that.
    backedUp = devices::wholeSave();
    await("バックアップデータを作成しました");
    with("games", "off", "on", [&] { load("エラー番号:2"); });
    load(movedNotice);
    expectTheEnd();
    expectMoved();
    expectRefused(
        "saved_games/player", [this] { show(BackupPopup::create())->startBackup(); }, "エラーが起きました");
}

TEST_F(JvmMoving, WithAPasswordThatIsResetOnTheWay) {
    backUp();
    start("new");
    openRestoreForm();
    press("パスワードの再設定");
    // The field keeps the first 15 characters after the error, so the second `fill` types just the
    // rest and completes the id.
    forms::fill(forms::resetId, id.substr(0, 15));
    tap("OK");
    await("バックアップIDが存在しません");
    back();
    wait(0.5);
    forms::fill(forms::resetId, id.substr(15));
    tap("OK");
    await("新しいパスワードを");
    forms::fill(forms::resetPassword, "another");
    forms::fill(forms::repeatedResetPassword, "another");
    tap("OK");
    await("パスワードを再設定しました");
    back();
    wait(0.5);
    restore(id, "another");
    await(movedNotice);
}

TEST_F(JvmMoving, BackToItsOwnDeviceWhenTheSaveWasDamaged) {
    backUp();
    // Ends the game first, so that it no longer works with the database whose file is overwritten.
    frameLoop::clear();
    files::write(folder() + "old/data.db", "no save any more");
    expectError("The save is damaged");
    title("old");
    for (const char* button : {"つぎへ", "復元する", "データを引き継ぐ", "OK"}) press(button);
    restore(id, password);
    await(movedNotice);
    expectTheEnd();
    start("old");
    EXPECT_EQ(devices::wholeSave(), backedUp);
    title("old");
    // The device has restored its own backup, so it must not be told that another one took over.
    EXPECT_FALSE(sees(replacedNotice) || sees("つぎへ"));
}

TEST_F(JvmMoving, ARestoreThatFailsSaysSoAndChangesNothing) {
    backUp();
    // `meanwhile` runs between the request and its answer, so a case can change the phone while a
    // restore is under way. Each case starts the device anew, and its save must be the same before
    // and after.
    const auto fails = [this](
                           const std::string& typedId, const std::string& typedPassword,
                           const std::string& message, const std::function<void()>& meanwhile = [] {}) {
        SCOPED_TRACE(message);
        start("new");
        UserData::getInstance();
        const std::string before = devices::wholeSave();
        openRestoreForm();
        restore(typedId, typedPassword);
        meanwhile();
        await(message, 35);
        back();
        wait(0.5);
        EXPECT_FALSE(sees(message)) << "the back key must work once the overlay is gone";
        EXPECT_EQ(devices::wholeSave(), before);
        EXPECT_EQ(BackupManager::getUntold(), BackupManager::Untold::nothing);
    };
    fails(id, "wrong!", "間違っています");
    fails("../passwords", password, "間違っています");
    // Online is both the value at the start and the one put back. `meanwhile` cuts the network
    // once the restore has begun.
    with("online", "yes", "yes",
         [&] { fails(id, password, "電波状況を確認し、", [] { virtualMachine::set("online", "no"); }); });
    with("didCheckBackupIdAndPassword", "never", "0.1", [&] { fails(id, password, "電波状況を確認し、"); });
    with("didGetBackupRestoreURL", "never", "0.1", [&] { fails(id, password, "(ERROR: PREPARE FAILED)"); });
    with("transfer", "cut", "whole", [&] { fails(id, password, "(ERROR: DOWNLOAD FAILED)"); });

    const std::string file = folder() + "cloud/backups/" + id;
    std::string changed = files::read(file);
    // Flips one bit and keeps the size, so only the content can reveal the damage.
    changed[changed.size() / 2] ^= 1;
    files::write(file, changed);
    fails(id, password, "(ERROR: DOWNLOAD FAILED)");
    files::remove(file);
    fails(id, password, "(ERROR: INVALID ID)");
    // The cloud accepts this upload, so the download succeeds and the failure comes from reading a
    // save that has no content.
    send({uploadAddress(id), "PUT", "{}"});
    fails(id, password, "(ERROR: DATA BROKEN)");

    title("old");
    EXPECT_FALSE(sees(replacedNotice));
}

TEST_F(JvmMoving, ARestoredSaveStaysWhenItCannotBeUploadedAgain) {
    backUp();
    start("new");
    openRestoreForm();
    // The save arrives but its new backup gets no address. The restore must still count, and the
    // old device must still lose its claim.
    with("didGetBackupURL", "never", "0.1", [&] {
        restore(id, password);
        await("まだ作成されていません", 35);
    });
    expectTheEnd();
    expectMoved();
}

TEST_F(JvmMoving, AReplacedDevicePlaysAgainOnceTheSaveIsBackEvenWithoutItsUpload) {
    backUp();
    start("new");
    openRestoreForm();
    restore(id, password);
    await(movedNotice);
    start("old");
    openRestoreForm();
    // The way back also fails to upload. Ownership must follow the restore alone, so the notice
    // moves from the old device to the new one.
    with("didGetBackupURL", "never", "0.1", [&] {
        restore(id, password);
        await("まだ作成されていません", 35);
    });
    expectTheEnd();
    title("old");
    EXPECT_FALSE(sees(replacedNotice));
    title("new");
    EXPECT_TRUE(sees(replacedNotice));
}

TEST_F(JvmMoving, ABackupThatFailsSaysSoAndLeavesTheFormerOne) {
    backUp();
    const std::string former = storedBackup();
    const int64_t formerTime = TimeData::getInstance()->getLastBackupTime();
    // Columns: phone setting, value that breaks it, usual value, expected message. An address that
    // comes after 31 seconds is too late for the game, and the extra wait after the message shows
    // that the late answer changes nothing. With 0 seconds an address has expired before it is
    // used.
    const std::array<const char*, 4> cases[] = {{"online", "no", "yes", "オフライン"},
                                                {"didGetBackupURL", "31", "0.1", "(PREPARE FAILED)"},
                                                {"transfer", "cut", "whole", "(UPLOAD ERROR)"},
                                                {"addressSeconds", "0", "900", "(UPLOAD ERROR)"}};
    for (const auto& [name, value, usual, message] : cases) {
        SCOPED_TRACE(name);
        start("old");
        // Without this change a wrongly stored upload could equal the former backup and go
        // unnoticed.
        UserData::getInstance()->changeCoinBy(1);
        with(name, value, usual, [&, end = message] {
            backUpAgain();
            await(end, 35);
            wait(2);
        });
        EXPECT_EQ(storedBackup(), former);
        EXPECT_EQ(TimeData::getInstance()->getLastBackupTime(), formerTime);
        EXPECT_EQ(BackupManager::getUntold(), BackupManager::Untold::nothing);
    }
}

TEST_F(JvmMoving, TheTitleTellsOnceHowAnInterruptedTransferStands) {
    // The second start must stay silent, so the press on OK has to be stored on the device.
    const auto isTold = [this](const std::string& device, const std::string& notice) {
        title(device);
        EXPECT_TRUE(sees(notice)) << notice;
        press("OK");
        title(device);
        EXPECT_FALSE(sees(notice));
    };
    backUp();
    start("old");
    with("didGetBackupURL", "never", "0.1", [&] {
        backUpAgain();
        wait(1);
    });
    isTold("old", "バックアップが中断されました");
    start("old");
    with("googlePlusCompleted", "never", "0.1", [&] { show(BackupPopup::create())->startBackup(); });
    isTold("old", "バックアップが中断されました");
    // Silence at the first step stops the restore before the save is replaced. Silence at the
    // second leaves a restored save without a new backup, so the notices differ.
    const std::pair<const char*, const char*> restores[] = {
        {"didGetBackupRestoreURL", "引き継ぎが中断されました"},
        {"didGetBackupURL", "まだ作成されていません"}};
    for (const auto& [silentStep, notice] : restores) {
        start("new");
        openRestoreForm();
        with(silentStep, "never", "0.1", [&] {
            restore(id, password);
            wait(2);
        });
        isTold("new", notice);
    }
    start("new");
    openRestoreForm();
    restore(id, password);
    await(movedNotice);
    // The player never closed the success message, so the next title has to deliver it.
    isTold("new", movedNotice);
}

TEST_F(JvmMoving, AnAddressServesOneMethodAndOneIdThatIsNoPath) {
    const std::string up = uploadAddress("A");
    const std::string down = downloadAddress("A");
    EXPECT_EQ(send({up, "PUT", "first"}).status, 200);
    // An upload address can't read, a download address can't write, and one whose last part is
    // replaced by the bare id opens nothing. For B the address is valid but no file exists, hence
    // 404 and not 403.
    EXPECT_EQ(send({up}).status, 403);
    EXPECT_EQ(send({down, "PUT", "second"}).status, 403);
    EXPECT_EQ(send({down.substr(0, down.rfind('/')) + "/A"}).status, 403);
    EXPECT_EQ(send({downloadAddress("B")}).status, 404);
    EXPECT_EQ(send({down}).body, "first");
    // An id that is empty, contains a slash or begins with a dot gets no address, so none can name
    // a file elsewhere in the cloud.
    for (const char* path : {"", "..", "../devices/A", "/tmp/A", ".draft"})
        EXPECT_EQ(uploadAddress(path), "") << path;
}

// To the cloud, a game that is killed during an upload is only a connection that ends early.
TEST_F(JvmMoving, AnUploadThatEndsAtAnyByteLeavesTheFormerBackup) {
    const std::string address = uploadAddress("A");
    send({address, "PUT", "former"});
    const std::string body(150, 'x');
    const std::string request = format("PUT %s HTTP/1.1\r\nHost: cloud\r\nContent-Length: %d\r\n\r\n%s",
                                       address.substr(address.find("/backups")), body.size(), body);
    // The port follows the last colon, and `stoi` stops at the slash after it.
    const auto port = static_cast<uint16_t>(std::stoi(address.substr(address.rfind(':') + 1)));
    const sockaddr_in cloud{AF_INET, htons(port), {htonl(INADDR_LOOPBACK)}, {}};
    const std::string down = downloadAddress("A");
    for (size_t sent = 1; sent <= request.size(); ++sent) {
        const int connection = socket(AF_INET, SOCK_STREAM, 0);
        ASSERT_EQ(connect(connection, reinterpret_cast<const sockaddr*>(&cloud), sizeof cloud), 0);
        ::send(connection, request.data(), sent, 0);
        // Tells the cloud that no more bytes come but leaves the other direction open for the
        // answer.
        shutdown(connection, SHUT_WR);
        char answer = 0;
        recv(connection, &answer, 1, 0);  // waits until the cloud has handled the request
        close(connection);
        // Nothing writes "former" again, so a backup spoilt by a shorter request would still be
        // spoilt here. One look after the request that lacks a byte therefore covers all shorter
        // ones, and the last look expects the complete body.
        if (sent + 1 >= request.size()) {
            EXPECT_EQ(send({down}).body, sent < request.size() ? "former" : body);
        }
    }
}

TEST_F(JvmMoving, JavaLearnsTheIdentityPool) {
    // Compares the two sides directly, so a change of the pool on just one of them fails.
    EXPECT_EQ(java::Class("jp/velmora/pravutils/AwsManager").ask<std::string>("getPoolId"),
              AwsBridge::getPoolId());
}

}  // namespace
}  // namespace dov
