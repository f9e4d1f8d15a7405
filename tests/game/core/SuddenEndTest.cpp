/*
 * Kills a child process at one file-changing call of SQLite after another and checks that the save
 * left behind holds no half-done deed. The parent first keeps the bytes of a fresh save and of one
 * with purchases. For each call number it then lays out a starting file, forks, and opens what the
 * child left. A run is over when the child outlives its work and exits by itself.
 */
#include <gtest/gtest.h>
#include <signal.h>
#include <sqlite3.h>
#include <sys/wait.h>
#include <unistd.h>

#include "engine/base/Log.h"
#include "engine/io/Files.h"
#include "game/core/EncryptSQLite.h"
#include "game/core/UserData.h"
#include "tests/support/TestSave.h"

namespace dov {
namespace {

// The process dies in the middle of the call with this number that changes a file.
int callsLeft = 0;

bool isLastCall() {
    return --callsLeft == 0;
}

// SIGKILL can't be caught, so no destructor, exit handler or rollback gets to run.
void die() {
    kill(getpid(), SIGKILL);
}

ssize_t dyingWrite(int file, const void* bytes, size_t size, off_t place) {
    if (!isLastCall()) return pwrite(file, bytes, size, place);
    // Half of the bytes reach the file before the death, which leaves a torn write and not merely
    // a missing one.
    const ssize_t half = pwrite(file, bytes, size / 2, place);
    die();
    return half;
}

int dyingTruncate(int file, off_t size) {
    if (isLastCall()) die();
    return ftruncate(file, size);
}

int dyingUnlink(const char* path) {
    if (isLastCall()) die();
    return unlink(path);
}

// Called in the child after the fork, so the parent's SQLite keeps the real system calls.
void dieAtCall(int number) {
    callsLeft = number;
    sqlite3_vfs* files = sqlite3_vfs_find("unix");
    const auto replace = [&](const char* name, auto call) {
        files->xSetSystemCall(files, name, reinterpret_cast<sqlite3_syscall_ptr>(call));
    };
    // SQLite writes through one or the other, depending on how it was built.
    replace("pwrite", dyingWrite);
    replace("pwrite64", dyingWrite);
    replace("ftruncate", dyingTruncate);
    replace("unlink", dyingUnlink);
}

constexpr int price = 10;

int ownedRecipes() {
    return static_cast<int>(SQLiteBase::rows<int>("select type_id from recipes").size());
}

void start() {
    UserData::getInstance();
}

void buyRecipes() {
    for (int id = 1; id <= 5; ++id) {
        // Payment and recipe share a transaction, so coins equal the start minus 10 per recipe
        // after any number of purchases: three recipes mean 30 less. A finished reset fits the
        // same formula with no recipes.
        transaction([&] {
            UserData::getInstance()->useCoin(price);
            SQLiteBase::write("insert into recipes (type_id) values (?)", id);
        });
    }
}

void beginAnew() {
    SQLiteBase::resetDatabase();
}

TEST(SuddenEnd, LeavesNoDeedHalfDone) {
    int errors = 0;
    log::listen([&](log::Level level, const std::string&) { errors += level == log::Level::error; });
    int startingCoins = 0;
    std::string fresh;
    std::string bought;
    {
        TestSave first;
        const auto end = [&] {
            // The save is closed before its bytes are read, so that the copy is complete.
            ShakeQL::close();
            return files::read(first.folder.path + "data.db");
        };
        startingCoins = UserData::getInstance()->getCoin();
        fresh = end();
        buyRecipes();
        bought = end();
    }
    const std::tuple<const char*, std::string, void (*)()> runs[] = {
        {"first start", "", start}, {"purchases", fresh, buyRecipes}, {"reset", bought, beginAnew}};
    int kills = 0;
    for (const auto& [name, before, work] : runs) {
        bool isFinished = false;
        for (int call = 1; !isFinished; ++call, ++kills) {
            SCOPED_TRACE(std::string(name) + ", call " + std::to_string(call));
            TestSave save;
            if (!before.empty()) files::write(save.folder.path + "data.db", before);
            const pid_t child = fork();
            if (child == 0) {
                dieAtCall(call);
                work();
                _exit(0);
            }
            int status = 0;
            waitpid(child, &status, 0);
            // A killed child did not exit normally, so the next round lets one more call pass.
            isFinished = WIFEXITED(status);

            const UserData& player = *UserData::getInstance();
            ASSERT_EQ(player.getIsInitialized(), 1);
            ASSERT_EQ(player.getCoin(), startingCoins - price * ownedRecipes());
            ASSERT_FALSE(EncryptSQLite::getInstance()->wasDamaged());
            ASSERT_EQ(errors, 0);
        }
    }
    log::listen({});
    // Were the calls not replaced, each run would finish in its first round and the count would be
    // 3.
    EXPECT_GT(kills, 200);
}

}  // namespace
}  // namespace dov
