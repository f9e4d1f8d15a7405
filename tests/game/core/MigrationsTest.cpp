/*
 * Turns a present-day save into an older one, lets initData update it and checks the tables, the
 * player's belongings and the notices that result. The list of versions drives both the ageing and
 * the check of half-finished updates. A new table or column therefore needs its undo step in that
 * list, or old saves would be simulated wrongly. The last test breaks the update at one write
 * after another and expects the next start to finish it.
 */
#include "game/core/Migrations.h"

#include <gtest/gtest.h>

#include "engine/base/Log.h"
#include "engine/io/Files.h"
#include "engine/io/Settings.h"
#include "game/core/DogPowerManager.h"
#include "game/core/SystemData.h"
#include "game/core/UserData.h"
#include "game/core/save/EncryptSQLite.h"
#include "game/progress/TutorialManager.h"
#include "game/progress/UnlockManager.h"
#include "tests/support/LogWatch.h"
#include "tests/support/TestSave.h"

namespace dov {
namespace {

/// Each version of the save, with the SQL that undoes the next version's change of the tables.
const std::pair<const char*, const char*> versions[] = {
    {"1.0.0", ""},
    {"1.1.0", ""},
    {"1.2.0", ""},
    {"1.2.4", "drop table hunter_guild_users"},
    {"1.3.0", "drop table food_exchange"},
    {"1.4.0", ""},
    {"1.4.0.1", "alter table traps drop column hunt_count"},
    {"1.4.1", "drop table cooking_arena"},
    {"2.0.0", "drop table collabo_cooking_arena"},
    {"2.1.0", "drop table costume"},
    {"2.2.0", "drop table fish_exchange"},
    {"3.0.0", ""},
    {"3.0.0.1", ""},
    {"3.0.0.2", "drop table dia_exchange"},
};

// Describes each column as one text with its table, type, key position and default. Sorting makes
// the order of creation irrelevant, and upper does the same for the spelling of types. Without
// coalesce a missing default would turn the whole text into null.
std::vector<std::string> schema() {
    return SQLiteBase::rows<std::string>(
        "select t.name || '.' || c.name || ' ' || upper(c.type) || ' ' || c.pk || ' ' || "
        "coalesce(c.dflt_value, '-') "
        "from sqlite_master t join pragma_table_info(t.name) c where t.type='table' order by 1");
}

struct OldSave : testing::Test {
    // Runs after the members are set up and before any ageing, so this is the schema that updated
    // saves are compared with.
    OldSave() { current = schema(); }

    void age(const std::string& version) {
        bool isLacking = false;
        for (const auto& [name, less] : versions) {
            // Stays true from the named version onwards, so its undo step and those of later
            // versions run. For "2.2.0" this drops fish_exchange and dia_exchange. A name that
            // isn't in the list would drop nothing.
            isLacking |= name == version;
            if (isLacking && *less) SQLiteBase::open().execute(less);
        }
        SystemData::create()->setDBVersion(version);
        UserData::getInstance();
    }
    static void run(const char* sql) { SQLiteBase::open().execute(sql); }
    static void update() { SystemData::create()->initData(); }
    static std::string version() { return SystemData::create()->getDBVersion(); }

    TestSave save;
    std::vector<std::string> current;
    UserData& player = *UserData::getInstance();
};

TEST_F(OldSave, OfEveryVersionArrivesAtThePresentSchema) {
    for (const auto& [name, less] : versions) {
        SCOPED_TRACE(name);
        // The previous round may have left an updated save. Each round starts from a new database,
        // so that the tables to be dropped exist.
        EXPECT_TRUE(UserData::resetDatabase());
        age(name);
        update();
        EXPECT_EQ(version(), migrations::currentVersion);
        EXPECT_EQ(schema(), current);
    }
}

TEST_F(OldSave, ShowsTheNotesOfItsUpdateOnce) {
    age("3.0.0.2");
    update();
    EXPECT_TRUE(SystemData::create()->needShowUpdatePopup());
    // Asking for the popup also uses it up. A further update of a save that is already current
    // doesn't bring it back.
    EXPECT_FALSE(SystemData::create()->needShowUpdatePopup());
    update();
    EXPECT_FALSE(SystemData::create()->needShowUpdatePopup());
}

TEST_F(OldSave, ANewOneOnlyGetsTheVersionAndThatOfANewerGameKeepsItsOwn) {
    // An empty version marks a new save, which is just stamped with the present one. A version
    // above the present one isn't lowered. Neither case has notes to show.
    for (const auto& [before, after] : {std::pair{"", migrations::currentVersion}, {"9.9", "9.9"}}) {
        SystemData::create()->setDBVersion(before);
        update();
        EXPECT_EQ(version(), after);
        EXPECT_FALSE(SystemData::create()->needShowUpdatePopup());
    }
}

TEST_F(OldSave, KeepsWhatThePlayerOwnsUnderTheNewRules) {
    age("1.2.0");
    run("insert into dog_power (type_id, level) values (1, 9), (2, 4)");
    run("insert into hunt_items (type_id) values (2)");
    run("insert into traps (type_id) values (2)");
    // Only rows with result_type 1 count as hunts. Trap 2 has three rows, one of them with 0,
    // which gives 2, and trap 1 gets 1.
    run("insert into trap_history (trap_time, result, result_type, trap_id) values "
        "(1, '', 1, 2), (2, '', 0, 2), (3, '', 1, 2), (4, '', 1, 1)");
    player.setTutorialStatus(5);
    update();
    // Level 9 is cut to 5, while level 4 is kept. The extra parentheses keep the commas of the
    // template arguments from splitting the macro's arguments.
    EXPECT_EQ((SQLiteBase::rows<int, int>("select type_id, level from dog_power")),
              (std::vector<std::tuple<int, int>>{{1, 5}, {2, 4}}));
    EXPECT_EQ((SQLiteBase::rows<int, int>("select type_id, hunt_count from traps")),
              (std::vector<std::tuple<int, int>>{{1, 1}, {2, 2}}));
    EXPECT_EQ(SQLiteBase::rows<int>("select type_id from costume"), (std::vector<int>{1, 2}));
    EXPECT_EQ(SQLiteBase::rows<std::string>("select user_id from hunter_guild_users"),
              std::vector<std::string>{"self"});
    EXPECT_EQ(player.getTutorialStatus(), 14);
    EXPECT_EQ(player.getLastUnlockedId(), 2);
    EXPECT_TRUE(player.needReceiveOrderForExtraMission());
    EXPECT_EQ(player.getCostumeRefundFlag(), 0);
}

TEST_F(OldSave, HearsOfWhatIsNewToThePlayer) {
    const int goal = UnlockManager::getFeatureUnlockLevel(UnlockManager::FeatureHuntItemPowerUp);
    const int powers = UnlockManager::getFeatureUnlockLevel(UnlockManager::FeatureDogPowerup);
    for (const int confirmed : {goal, goal + 1, powers - 1}) {
        SCOPED_TRACE(confirmed);
        // The settings are cleared as well as the database, so that flags from the previous round
        // can't answer for this one.
        settings().removeAll();
        EXPECT_TRUE(UserData::resetDatabase());
        age("1.1.0");
        player.setLastUnlockedId(confirmed);
        update();
        EXPECT_EQ(TutorialManager::shouldShowUnlockTutorial(TutorialManager::huntItemLevels, false),
                  confirmed == goal);
        EXPECT_EQ(DogPowerManager::getInstance()->getDogPowerData(DogPowerManager::knockDown)->getIsNew(),
                  confirmed >= powers);
    }
}

TEST_F(OldSave, IsNotTakenForANewOneWhenItsVersionCannotBeRead) {
    age("3.0.0.2");
    {
        // The table is unreadable only inside this block, so the version can be read again below.
        // Had the failure passed for an empty version, the save would have been stamped as a new
        // one and its updates skipped.
        const UnreadableTable texts("system_data");
        tests::expectError("integer overflow");
        update();
    }
    EXPECT_EQ(version(), "3.0.0.2");
}

TEST_F(OldSave, RefundsTheCostumesThatWereDescribedWrongly) {
    age("3.0.0");
    // Owning costume 12 in a 3.0.0 save makes the refund due. CostumeManager pays it while the
    // flag is 1.
    run("insert into costume (type_id) values (12)");
    update();
    EXPECT_EQ(player.getCostumeRefundFlag(), 1);
}

TEST_F(OldSave, AFailedStepLeavesItUsableAndIsTriedAgain) {
    age("1.0.0");
    player.setCoin(77);
    // Closes the database before its file is copied, so that the bytes hold the finished state
    // including the 77 coins.
    ShakeQL::close();
    const std::string old = files::read(save.folder.path + "data.db");
    // The number says which write fails. It grows until an update runs through without reaching
    // it, so each write of the update has failed once by then.
    for (int number = 1;; ++number) {
        SCOPED_TRACE(number);
        ASSERT_EQ(EncryptSQLite::getInstance()->restore(old), EncryptSQLite::Restore::done);
        settings().removeAll();
        ShakeQL::failWrite(number);
        update();
        const bool didFail = ShakeQL::didFailWrite();
        // Switches the failures off, so that the checks and the second update work normally.
        ShakeQL::failWrite(0);
        if (!didFail) break;
        tests::takeErrors();
        // All tables up to the reached version must exist, and no later ones.
        bool isLacking = false;
        for (const auto& [name, less] : versions) {
            // Must come before the skip below, since the reached version may be an entry without a
            // table. If the save stopped at "2.0.0", cooking_arena has to exist, but
            // collabo_cooking_arena and the later tables must not.
            isLacking |= name == version();
            const std::string_view undo = less;
            // "drop table " is 11 characters long, so the rest is the table's name. Entries that
            // are empty or alter a column give an empty name and are skipped.
            const std::string table(undo.starts_with("drop table ") ? undo.substr(11) : "");
            if (table.empty()) continue;
            EXPECT_EQ(SQLiteBase::rows<int>("select 1 from sqlite_master where name=?", table).empty(),
                      isLacking)
                << table << " in " << version();
        }
        EXPECT_EQ(player.getCoin(), 77);
        // Continues from the version reached, and must still end with the full schema and the
        // notes unshown.
        update();
        EXPECT_EQ(version(), migrations::currentVersion);
        EXPECT_EQ(schema(), current);
        EXPECT_TRUE(SystemData::create()->needShowUpdatePopup());
    }
}

}  // namespace
}  // namespace dov
