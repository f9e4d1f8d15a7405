/*
 * Kills a game at a chosen file change and checks that the device keeps either its former save or
 * the complete new one. Replacements for the C library's file functions count down a shared
 * counter, which a test arms inside a forked process, so the test itself survives. The parent then
 * starts the game on the same folder and compares the whole save. Rounds move the kill one change
 * further until a run ends unharmed. Another test lets two processes upload to one cloud.
 */
#include <fcntl.h>
#include <signal.h>
#include <sys/prctl.h>
#include <sys/syscall.h>
#include <sys/wait.h>
#include <unistd.h>

#include <atomic>
#include <set>

#include "desktop/VirtualMachine.h"
#include "game/backup/AwsBridgeForBackup.h"
#include "game/backup/Events.h"
#include "game/core/UserData.h"
#include "game/core/save/EncryptSQLite.h"
#include "game/core/tables/MD5.h"
#include "tests/game/backup/Devices.h"
#include "tests/support/GameTest.h"

namespace {

// Counts down the calls that change a file. At 0 the process is killed, and a write is cut off half-way. The
// functions below replace the C library's for the game, the database and Java.
std::atomic<int> callsLeft = 0;

// At 0 the countdown is off and stays untouched. With 3 set, two calls pass and the third returns
// true.
bool isLastCall() { return callsLeft > 0 && --callsLeft == 0; }

template <class... Arguments>
int changeFile(long call, Arguments... arguments) {
    // The kill comes before the system call, so this change is not made.
    if (isLastCall()) kill(getpid(), SIGKILL);
    return static_cast<int>(syscall(call, arguments...));
}

template <class... Place>
ssize_t writeFile(long call, int file, const void* bytes, size_t size, Place... place) {
    // `isLastCall` stands last because it counts. Pipes and sockets fail `lseek`, and the standard
    // streams are excluded by number, so log output and network traffic don't move the kill.
    const bool isLast =
        callsLeft > 0 && lseek(file, 0, SEEK_CUR) >= 0 && file > STDERR_FILENO && isLastCall();
    // A last write of 4096 bytes stores at most 2048, and one of a single byte stores none.
    const ssize_t written = syscall(call, file, bytes, isLast ? size / 2 : size, place...);
    if (isLast) kill(getpid(), SIGKILL);
    return written;
}

}  // namespace

extern "C" {
ssize_t write(int file, const void* bytes, size_t size) { return writeFile(SYS_write, file, bytes, size); }
ssize_t pwrite64(int file, const void* bytes, size_t size, off64_t at) {
    return writeFile(SYS_pwrite64, file, bytes, size, at);
}
int fsync(int file) { return changeFile(SYS_fsync, file); }
int unlink(const char* path) noexcept { return changeFile(SYS_unlinkat, AT_FDCWD, path, 0); }
int rename(const char* from, const char* to) noexcept {
    return changeFile(SYS_renameat, AT_FDCWD, from, AT_FDCWD, to);
}
}

namespace dov {
namespace {

namespace fs = std::filesystem;
using Untold = BackupManager::Untold;

class Kills : public GameTest {
  protected:
    /// Runs `work`, which can set `callsLeft`, in a new process. Returns whether that process was killed.
    static bool isKilled(const std::function<void()>& work) {
        frameLoop::clear();
        const pid_t child = fork();
        if (child == 0) {
            work();
            // Leaves without the exit handlers copied from the parent. Expectations that fail
            // inside `work` don't reach the parent, only the exit status does.
            _exit(0);
        }
        int status = 0;
        waitpid(child, &status, 0);
        // A crash or the exit code 1 of `upload` fails the test here, although the method then
        // returns true.
        EXPECT_TRUE(status == 0 || (WIFSIGNALED(status) && WTERMSIG(status) == SIGKILL));
        return status != 0;
    }
    std::string copyOf(const std::string& name) {
        frameLoop::clear();
        fs::remove_all(folder() + "copy");
        fs::copy(folder() + name, folder() + "copy", fs::copy_options::recursive);
        return folder() + "copy/";
    }
    void restoreOver(const std::string& player);
};

/// Kills a restore at each of its file changes in turn, and the game's next start, too.
void Kills::restoreOver(const std::string& player) {
    devices::startOn(folder() + "source/");
    devices::becomeLatePlayer();
    SystemData::create()->setBackupId("source");
    const std::string restored = devices::wholeSave();
    const std::string payload = saveTransfer::pack()->toJson();

    int kills = 0;
    devices::startOn(folder() + player);
    UserData::getInstance();
    if (player != "new") preparedPlayer::load(player);
    settings().set("ShopNewFlagTrap", true);
    SystemData::create()->setBackupId("target");
    BackupManager::setUntold(Untold::restore);
    const std::string old = devices::wholeSave();
    int newOnes = 0;
    // If a restore makes 60 changes, rounds 1 to 60 are killed and round 61 is the last. The
    // `break` follows the checks, so they also cover the completed restore.
    for (int call = 1;; ++call) {
        SCOPED_TRACE("call " + std::to_string(call));
        const std::string device = copyOf(player);
        const bool wasKilled = isKilled([&] {
            devices::startOn(device);
            // Armed after the start, so that `call` counts the changes of the restore alone.
            callsLeft = call;
            AwsBridgeForBackup::saveBackupData(payload);
        });
        kills += wasKilled + isKilled([&] {
                     // Armed before the start, so that a kill can hit `finishRestore`. The value
                     // lies between 1 and 29, and 29 successive rounds use each value once, as 7
                     // and 29 share no factor: call 1 gives 8, call 5 gives 7.
                     callsLeft = 1 + call * 7 % 29;
                     devices::startOn(device);
                 });
        devices::startOn(device);
        // The stored state decides which save is expected, so a new save that isn't reported as
        // restored fails, and so does the reverse.
        const bool isNew = BackupManager::getUntold() == Untold::finishedRestore;
        ASSERT_TRUE(devices::wholeSave() == (isNew ? restored : old));
        ASSERT_EQ(SystemData::create()->getBackupId(), "target");
        ASSERT_FALSE(EncryptSQLite::getInstance()->wasDamaged());
        newOnes += isNew;
        if (!wasKilled) break;
    }
    EXPECT_GT(newOnes, 5) << "too few kills hit a game that had already replaced its save";
    EXPECT_GT(kills, 100);
}

// Two suites, so that they run in parallel.
using KilledFirstRestore = Kills;
using KilledLaterRestore = Kills;

TEST_F(KilledFirstRestore, LeavesTheOldSaveOrTheNewOneAndKnowsWhich) { restoreOver("new"); }

TEST_F(KilledLaterRestore, LeavesTheOldSaveOrTheNewOneAndKnowsWhich) { restoreOver("early"); }

/// Each game runs in a new process with its own JVM.
class Uploads : public Kills {
  protected:
    Uploads() {
        devices::startOn(folder() + "device/");
        devices::becomeLatePlayer();
        SystemData::create()->setBackupIdForAws("ID");
    }

    void startGame(const std::string& device, const std::string& cloud) {
        prctl(PR_SET_PDEATHSIG, SIGKILL);  // ends the game if the test is killed
        devices::startOn(device);
        virtualMachine::start({device + "phone", std::getenv("DOVRELIN_PACK"), {{"cloud", cloud}}});
        virtualMachine::join();
        http::answerWith({});
    }
    /// Ends the process with a failure if the upload doesn't succeed.
    void upload() {
        bool isDone = false;
        Listeners ends;
        ends.on(events::backupDataDidUpload, [&] { isDone = true; });
        ends.on(events::backupDataFailedToUpload, [] { _exit(1); });
        ends.on(events::backupDataFailedToGetURL, [] { _exit(1); });
        AwsBridgeForBackup::backupStart();
        while (!isDone) frame();
    }
};

using JvmSharedCloud = Uploads;
using JvmKilledUpload = Uploads;

TEST_F(JvmSharedCloud, TakesAllUploadsOfTwoGamesAtOnce) {
    const std::string second = copyOf("device");
    const auto play = [&](const std::string& device) {
        startGame(device, folder() + "cloud");
        for (int i = 0; i < 40; ++i) upload();
    };
    EXPECT_FALSE(isKilled([&] {
        // The fork comes before the JVM starts, because a JVM's threads would not exist in a
        // forked child. The first process waits for the second and passes on its failure.
        const pid_t other = fork();
        play(other == 0 ? second : folder() + "device/");
        int status = 0;
        if (other != 0) waitpid(other, &status, 0);
        _exit(status == 0 ? 0 : 1);
    }));
}

// The simulated cloud runs in the game's process, so a kill ends both.
TEST_F(JvmKilledUpload, LeavesTheSaveAndOneWholeBackup) {
    const std::string cloudFile = "cloud/backups/ID";
    // The start isn't counted, and 0 leaves the countdown off. The cloud lies in the device's
    // folder, so `copyOf` brings the former backup along.
    const auto uploadFrom = [this](const std::string& device, int killedAt) {
        startGame(device, device + "cloud");
        callsLeft = killedAt;
        upload();
    };
    ASSERT_FALSE(isKilled([&] { uploadFrom(folder() + "device/", 0); }));
    const std::string oldBackup = files::read(folder() + "device/" + cloudFile);
    devices::startOn(folder() + "device/");
    // Changes the save, so that the next backup differs from the old one.
    UserData::getInstance()->setCoin(1);
    const std::string save = devices::wholeSave();

    std::set<std::string> backups;
    std::string last;
    bool wasKilled = true;
    for (int call = 1; wasKilled; ++call) {
        const std::string device = copyOf("device");
        wasKilled = isKilled([&] { uploadFrom(device, call); });
        devices::startOn(device);
        ASSERT_TRUE(devices::wholeSave() == save) << "call " << call;
        backups.insert(last = md5(files::read(device + cloudFile)));
    }
    // Half a backup would add a third hash. `last` comes from the final round, whose upload was
    // not killed.
    EXPECT_EQ(backups, (std::set{md5(oldBackup), last}));
    EXPECT_NE(last, md5(oldBackup));
}

}  // namespace
}  // namespace dov
