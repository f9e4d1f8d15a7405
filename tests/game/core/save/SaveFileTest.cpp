/*
 * Checks the encrypted save as a file: how it is made, locked, found damaged, replaced and reset,
 * and how typed statements read it. A test closes the save, changes its bytes on disk, and lets
 * the next access open it again; reading the coins is the usual access. Damage shows in two ways,
 * as a logged error and as a mark that stays until didTellDamage. Several tests make the disk or
 * the lock refuse and then check that the old bytes are still there.
 */
#include "game/core/save/EncryptSQLite.h"

#include <gtest/gtest.h>
#include <sqlite3.h>

#include <filesystem>
#include <set>

#include "engine/io/Files.h"
#include "game/core/DogPowerManager.h"
#include "game/core/UserData.h"
#include "game/core/save/SQLiteBase.h"
#include "game/core/save/SaveLock.h"
#include "tests/support/BadDisk.h"
#include "tests/support/LogWatch.h"
#include "tests/support/TestSave.h"

namespace dov {
namespace {

struct SaveFile : testing::Test {
    /// Closes the save, so that its file can be changed, and returns the bytes.
    std::string end() {
        ShakeQL::close();
        return files::read(path);
    }
    // Asks for the instance at each call, so it also serves as the access that opens or creates
    // the save.
    static int coins() { return UserData::getInstance()->getCoin(); }

    TestSave save;
    const std::string path = save.folder.path + "data.db";
    EncryptSQLite& file = *EncryptSQLite::getInstance();
};

TEST_F(SaveFile, IsMadeEncryptedWithEveryTable) {
    // Nothing has used the save yet; this first access makes the file with its tables.
    coins();
    std::set<std::string> tables;
    for (const std::string& name :
         SQLiteBase::rows<std::string>("select name from sqlite_master where type='table'"))
        tables.insert(name);
    const std::set<std::string> expected = {"achievement",
                                            "ads_data",
                                            "arena",
                                            "collabo_cooking_arena",
                                            "cooking",
                                            "cooking_arena",
                                            "cooking_item_level",
                                            "costume",
                                            "dia_exchange",
                                            "dog_auto_bonus",
                                            "dog_power",
                                            "fish_exchange",
                                            "food_exchange",
                                            "foods",
                                            "home_floor_items",
                                            "hunt_items",
                                            "hunt_record",
                                            "hunter_guild_users",
                                            "junk_items",
                                            "recipes",
                                            "share_text",
                                            "system_data",
                                            "timedata",
                                            "trap_history",
                                            "trap_result",
                                            "traps",
                                            "userdata",
                                            "video_reward_history"};
    // Looks for missing tables only, so a new table does not break the test.
    for (const std::string& name : expected) EXPECT_TRUE(tables.contains(name)) << name;
    // An unencrypted SQLite file starts with these words.
    EXPECT_EQ(end().find("SQLite format"), std::string::npos);
    sqlite3* stranger = nullptr;
    // Opening succeeds even without the key, because SQLite reads the file only when the first
    // statement runs. The refusal therefore comes from the select.
    sqlite3_open(path.c_str(), &stranger);
    EXPECT_EQ(sqlite3_exec(stranger, "select * from userdata", nullptr, nullptr, nullptr), SQLITE_NOTADB);
    sqlite3_close(stranger);
}

TEST_F(SaveFile, ADamagedOneIsSetAsideAndTold) {
    UserData::getInstance()->setCoin(12345);
    const std::string good = end();
    const auto damage = [&](size_t from, size_t count) {
        std::string bytes = good;
        // XOR with a value other than zero changes every byte of the range, whatever it held.
        for (size_t i = from; i < from + count; ++i) bytes[i] = static_cast<char>(bytes[i] ^ 0x55);
        return bytes;
    };
    // Covers a spoilt beginning, a spoilt middle, a file cut in half, an empty file and one that
    // was no database at all.
    const std::string cases[] = {damage(0, 64), damage(good.size() / 2, 4096),
                                 good.substr(0, good.size() / 2), "", "no save"};
    int number = 0;
    for (const std::string& bytes : cases) {
        SCOPED_TRACE(number);
        files::write(path, bytes);
        save.restart();
        // Damage is noticed on opening, and nothing has opened the file yet.
        EXPECT_FALSE(file.wasDamaged());
        // Empties the log first, so that the single error counted below belongs to this opening.
        tests::takeErrors();
        // The game goes on with a new save in place of the damaged one.
        EXPECT_NE(coins(), 12345);
        EXPECT_EQ(tests::takeErrors().size(), 1u);
        // The mark has to outlast a restart, in case the game ends before the player has seen the
        // message.
        save.restart();
        EXPECT_TRUE(file.wasDamaged()) << "the damage stays marked until the player is told";
        file.didTellDamage();
        ++number;
        // The first copy is named ".damaged", the next ".damaged2" and so on, so a later one does
        // not overwrite an earlier one. It must match the damaged bytes exactly.
        EXPECT_EQ(files::read(path + ".damaged" + (number > 1 ? std::to_string(number) : "")), bytes);
        end();
    }
    files::write(path, good);
    // The undamaged bytes open normally, so the cases above failed through their damage and not
    // through being written back.
    save.restart();
    EXPECT_EQ(coins(), 12345);
    EXPECT_FALSE(file.wasDamaged());
}

TEST_F(SaveFile, NoFlippedBitLosesAValueWithoutAWord) {
    UserData::getInstance()->setDiamond(5000);
    // The keys are listed while the file is whole; a damaged table might no longer name them all.
    const auto keys = SQLiteBase::rows<std::string>("select key from userdata");
    const auto values = [&] {
        std::vector<int> found;
        // A key that can't be found gives -1, so a lost row shows as a difference from the stored
        // values.
        for (const std::string& key : keys) found.push_back(SQLiteBase("userdata").getValueForKey(key, -1));
        return found;
    };
    const std::vector<int> stored = values();
    const int pageSize = SQLiteBase::value<int>(0, "pragma page_size");
    // The table and its indexes have root pages of their own, and both kinds are to be hit.
    const auto pages = SQLiteBase::rows<std::string, int>(
        "select type, rootpage from sqlite_master where tbl_name='userdata'");
    const std::string good = end();
    int kept = 0;
    for (const auto& [type, page] : pages) {
        // Changes bytes near the end of a page, where its rows are stored.
        for (int back = 1; back < 200; back += 13) {
            SCOPED_TRACE(type + ", byte " + std::to_string(back) + " from the end");
            std::string bytes = good;
            // Pages count from 1, so page times size is the offset just behind the page. With page
            // 3 of 4096 bytes and back 1, the byte at 12287 changes.
            bytes[page * pageSize - back] ^= 4;
            files::write(path, bytes);
            const std::vector<int> found = values();
            // An error and the mark must come together: neither a silent loss nor an alarm without
            // one.
            EXPECT_EQ(tests::takeErrors().empty(), !file.wasDamaged());
            if (!file.wasDamaged()) {
                // Without the mark every value must still be right, not just readable.
                EXPECT_EQ(found, stored);
                ++kept;
            }
            // Clears the mark and closes the save, so that the next round opens its own bytes and
            // starts unmarked.
            file.didTellDamage();
            end();
        }
    }
    EXPECT_GT(kept, 0) << "a damaged index can be rebuilt without a loss";
}

// If a changed key were simply indexed again, table and index would agree and the change would go
// unnoticed. Such a save has to be reported as damaged.
TEST_F(SaveFile, AGarbledKeyIsNotMadeGoodByANewIndex) {
    // Leaves the new row alone in the table, so its place near the end of the page is known.
    SQLiteBase::write("delete from food_exchange");
    SQLiteBase("food_exchange").setValueForKey(std::string(100, 'k'), 7);
    const int pageEnd =
        SQLiteBase::value<int>(0, "pragma page_size") *
        SQLiteBase::value<int>(0, "select rootpage from sqlite_master where name='food_exchange'");
    std::string bytes = end();
    // The key has 100 characters, so 60 bytes before the end of the page lies within it.
    bytes[pageEnd - 60] ^= 4;
    files::write(path, bytes);
    tests::expectError("The save is damaged");
    SQLiteBase::open();
    EXPECT_TRUE(file.wasDamaged());
}

TEST_F(SaveFile, IsNotOpenedOnAFullDiskAlthoughItCouldBeRead) {
    coins();
    const std::string before = end();
    {
        const BadDisk disk(BadDisk::full);
        // Opening includes a trial write, so a full disk is noticed before the game relies on
        // saving.
        EXPECT_THROW(sqlite3_close(file.connect(path)), ShakeQLError);
    }
    // Compared with == inside EXPECT_TRUE, so that a failure does not print the whole binary file.
    EXPECT_TRUE(files::read(path) == before);
    EXPECT_NO_THROW(sqlite3_close(file.connect(path)));
    EXPECT_TRUE(files::read(path) == before) << "the trial write must change nothing";
}

TEST_F(SaveFile, IsUsedByOneGameAtATime) {
    SaveLock otherGame;
    // Asking takes the lock when it is free, so the first true answer makes otherGame its holder.
    const auto isFree = [&] { return otherGame.take(path + ".lock"); };
    coins();
    const std::string obstacle = path + ".new.part";
    // A directory under the name of the backup's temporary file makes the backup fail.
    std::filesystem::create_directory(obstacle);
    EXPECT_TRUE(file.snapshot().empty());
    std::filesystem::remove(obstacle);
    EXPECT_FALSE(isFree()) << "a failed backup must not unlock the save";
    EXPECT_FALSE(file.snapshot().empty());
    EXPECT_FALSE(isFree()) << "nor a successful one";

    save.restart();
    // From here on the other game holds the lock, and the attempts below must all be turned away.
    EXPECT_TRUE(isFree());
    const std::string before = files::read(path);
    // Stands for a file the other game is still writing; the refused calls may neither replace nor
    // delete it.
    files::write(path + ".new", "the other game's");
    EXPECT_THROW(file.connect(path), ShakeQLError);
    EXPECT_FALSE(file.makeEncryptDatabase());
    EXPECT_FALSE(file.reset([] { return true; }));
    // The result is failed and not refused, since the bytes offered are good and only the lock is
    // in the way.
    EXPECT_EQ(file.restore(before), EncryptSQLite::Restore::failed);
    EXPECT_EQ(files::read(path + ".new"), "the other game's");
    EXPECT_TRUE(files::read(path) == before);
}

TEST_F(SaveFile, WhatCouldNotBeReadIsNotRemembered) {
    const DogPower& power = *DogPowerManager::getInstance()->getDogPowerData(1);
    SQLiteBase::write("replace into dog_power (type_id, level) values (1, 4)");
    end();
    // Without this the level might still be in memory, and the unreadable file would not matter.
    save::invalidateCaches();
    {
        const BadDisk disk(BadDisk::forbidden);
        tests::expectError("The save can't be opened");
        // The 0 is only a stand-by answer. Were it kept in the cache, the level 4 would stay
        // hidden after the disk works again.
        EXPECT_EQ(power.getLevel(), 0);
    }
    EXPECT_EQ(power.getLevel(), 4);
}

TEST_F(SaveFile, AnotherOneReplacesItOnlyWhenItIsWhole) {
    UserData::getInstance()->setCoin(1);
    const std::string first = end();
    UserData::getInstance()->setCoin(2);
    // Nothing at all, a save cut off after 5000 bytes, and plain text: each is refused before the
    // present save is touched.
    for (const std::string& bytes : {std::string(), first.substr(0, 5000), std::string("no save")}) {
        EXPECT_EQ(file.restore(bytes), EncryptSQLite::Restore::refused);
        EXPECT_EQ(coins(), 2);
    }
    // The number has to rise with the restore, so that values remembered from the old save can be
    // told from those of the new one.
    const uint64_t before = save::generation();
    EXPECT_EQ(file.restore(first), EncryptSQLite::Restore::done);
    EXPECT_EQ(coins(), 1);
    EXPECT_GT(save::generation(), before);
    // The restore must not report done here, so the function returns false and the transaction
    // fails with it.
    EXPECT_FALSE(transaction([&] { return file.restore(first) == EncryptSQLite::Restore::done; }))
        << "a save can't be restored within a transaction";
    // No half-made file may be left beside the save, whether the restore was done or refused.
    EXPECT_FALSE(files::exists(path + ".new"));
    EXPECT_FALSE(file.wasDamaged());
}

TEST_F(SaveFile, AResetBeginsAnew) {
    const int atFirst = coins();
    UserData::getInstance()->setCoin(99999);
    SQLiteBase::write("insert into recipes (type_id) values (5)");
    // A reset that fails at some write leaves the old save in use and no new file beside it.
    failEachWrite([] { UserData::resetDatabase(); },
                  [&] { return coins() == 99999 && !files::exists(path + ".new"); });
    EXPECT_EQ(coins(), atFirst);
    EXPECT_TRUE(SQLiteBase::rows<int>("select type_id from recipes").empty());
    // Shows that later writes go to the file which the next start opens, not to the one that was
    // replaced.
    UserData::getInstance()->setCoin(5);
    save.restart();
    EXPECT_EQ(coins(), 5);
}

TEST_F(SaveFile, WithoutASeedNothingIsMadeAndTheNextStartTriesAgain) {
    // The save's own folder does not hold the game's data, so what is needed to create a save
    // can't be found there.
    files::setPack(save.folder.path);
    SQLiteBase table("userdata");
    EXPECT_FALSE(table.setValueForKey("a", 1));
    // With no save to read, the caller's default comes back.
    EXPECT_EQ(table.getValueForKey("a", 4), 4);
    // Even a transaction that does nothing fails, since it needs an open save to begin.
    EXPECT_FALSE(transaction([] {}));
    EXPECT_FALSE(tests::takeErrors().empty());
    // The failed attempts must leave no file, or the next start would find a save that isn't one.
    EXPECT_FALSE(files::exists(path));
    files::setPack(std::getenv("DOVRELIN_PACK"));
    // The table object made before the failure works now, so the failure was not remembered.
    EXPECT_TRUE(table.setValueForKey("a", 1));
}

TEST_F(SaveFile, StatementsReadAndBindEveryKind) {
    ShakeQL layer = SQLiteBase::open();
    layer.execute(
        "create table notes (id integer primary key, text text); insert into notes values (3, null), (1, "
        "'a')");
    // The length is given because the text holds a zero byte, at which the string would otherwise
    // end.
    const std::string odd("b\0c", 3);
    EXPECT_TRUE(SQLiteBase::write("insert into notes values (?, ?)", int64_t{1} << 40, odd));
    using Row = std::tuple<int64_t, std::string>;
    // The null text is read as an empty string, while the number 2^40 and the text with its zero
    // byte come back whole.
    EXPECT_EQ((SQLiteBase::rows<int64_t, std::string>("select id, text from notes order by id")),
              (std::vector<Row>{{1, "a"}, {3, ""}, {int64_t{1} << 40, odd}}));
    // Only the row 2^40 is above 3. Read as an int it stops at the largest value instead of losing
    // its upper bits.
    EXPECT_EQ(SQLiteBase::rows<int>("select id from notes where id>?", 3), std::vector<int>{2147483647});
    EXPECT_TRUE(SQLiteBase::rows<int>("select id from notes where id<0").empty());
    tests::expectError("syntax error");
    try {
        layer.prepare("selec 1");
        // Reached only when the misspelt statement was accepted without an exception.
        ADD_FAILURE();
    } catch (const std::runtime_error& error) {
        // 1 is SQLite's general error code. The exception carries just that, while the words about
        // the syntax go to the log.
        EXPECT_STREQ(error.what(), "SQLite validation error: result code is 1");
    }
}

}  // namespace
}  // namespace dov
