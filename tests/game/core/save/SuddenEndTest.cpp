/*
 * Checks that a save stays consistent when its process is killed while SQLite writes, truncates or
 * deletes a file. The parent first records a new save and one with five purchases. It then forks
 * children that each work in a folder of their own, with SQLite's system calls swapped for
 * versions that kill the process at a chosen call. Once a child has ended, the parent opens what
 * it left and compares the coins with the recipes. The chosen call moves on until a child survives
 * its work.
 */
#include <gtest/gtest.h>
#include <signal.h>
#include <sqlite3.h>
#include <sys/wait.h>
#include <unistd.h>

#include <filesystem>

#include "engine/io/Files.h"
#include "game/core/UserData.h"
#include "game/core/save/EncryptSQLite.h"
#include "tests/support/LogWatch.h"
#include "tests/support/TestSave.h"

namespace dov {
namespace {

// Counts down the calls that change a file. The process is killed during the last one.
int callsLeft = 0;

// With callsLeft set to 3, the first two calls give false and the third gives true.
bool isLastCall() { return --callsLeft == 0; }

void die() { kill(getpid(), SIGKILL); }

// The fatal write puts half of its bytes in the file before the kill, so SQLite has to recover
// from a torn write.
ssize_t dyingWrite(int file, const void* bytes, size_t size, off_t place) {
    if (!isLastCall()) return pwrite(file, bytes, size, place);
    const ssize_t half = pwrite(file, bytes, size / 2, place);
    die();
    return half;
}

// Dies before the truncation, so the file keeps its old length.
int dyingTruncate(int file, off_t size) {
    if (isLastCall()) die();
    return ftruncate(file, size);
}

int dyingUnlink(const char* path) {
    if (isLastCall()) die();
    return unlink(path);
}

void dieAtCall(int number) {
    callsLeft = number;
    sqlite3_vfs* files = sqlite3_vfs_find("unix");
    const auto replace = [&](const char* name, auto call) {
        files->xSetSystemCall(files, name, reinterpret_cast<sqlite3_syscall_ptr>(call));
    };
    // SQLite's build decides whether it writes through pwrite or pwrite64, so both are replaced.
    replace("pwrite", dyingWrite);
    replace("pwrite64", dyingWrite);
    replace("ftruncate", dyingTruncate);
    replace("unlink", dyingUnlink);
}

constexpr int price = 10;

int ownedRecipes() { return static_cast<int>(SQLiteBase::rows<int>("select type_id from recipes").size()); }

void start() { UserData::getInstance(); }

void buyRecipes() {
    for (int id = 1; id <= 5; ++id) {
        // Payment and recipe share a transaction: a kill during the third purchase may leave two
        // recipes and 20 coins spent, or three and 30, but no mixture.
        transaction([&] {
            UserData::getInstance()->useCoin(price);
            SQLiteBase::write("insert into recipes (type_id) values (?)", id);
        });
    }
}

void beginAnew() { UserData::resetDatabase(); }

TEST(SuddenEnd, LeavesNoTransactionHalfDone) {
    int startingCoins = 0;
    std::string fresh;
    std::string bought;
    {
        TestSave first;
        const auto end = [&] {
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
    constexpr int atOnce = 16;
    int kills = 0;
    for (const auto& [name, before, work] : runs) {
        bool isFinished = false;
        // Each batch tries 16 calls in a row: 1 to 16, then 17 to 32. If the work makes 20 calls,
        // children 17 to 20 die, the others finish, and the loop ends.
        for (int first = 1; !isFinished; first += atOnce) {
            TestSave save;
            std::vector<std::string> folders;
            for (int i = 0; i < atOnce; ++i) {
                folders.push_back(save.folder.path + std::to_string(i) + "/");
                std::filesystem::create_directory(folders.back());
                if (!before.empty()) files::write(folders.back() + "data.db", before);
            }
            pid_t children[atOnce];
            for (int i = 0; i < atOnce; ++i) {
                children[i] = fork();
                if (children[i] != 0) continue;
                files::setWritableFolder(folders[i]);
                // After the fork this changes the child's memory alone, so the parent still opens
                // saves with the normal calls.
                dieAtCall(first + i);
                work();
                // Skips destructors, so the child does not clean up the save that the parent still
                // uses.
                _exit(0);
            }
            for (int i = 0; i < atOnce; ++i) {
                SCOPED_TRACE(std::string(name) + ", call " + std::to_string(first + i));
                int status = 0;
                waitpid(children[i], &status, 0);
                if (WIFSIGNALED(status)) {
                    ++kills;
                } else {
                    isFinished = true;
                }

                files::setWritableFolder(folders[i]);
                save.restart();
                const UserData& player = *UserData::getInstance();
                ASSERT_EQ(player.getIsInitialized(), 1);
                ASSERT_EQ(player.getCoin(), startingCoins - price * ownedRecipes());
                ASSERT_FALSE(EncryptSQLite::getInstance()->wasDamaged());
                ASSERT_EQ(tests::takeErrors(), std::vector<std::string>());
            }
        }
    }
    // If SQLite did not use the replaced calls, the children would all finish and the checks above
    // would prove nothing.
    EXPECT_GT(kills, 200);
}

}  // namespace
}  // namespace dov
