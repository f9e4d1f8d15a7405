#include "game/core/Migrations.h"

#include "engine/base/Log.h"
#include "engine/io/Settings.h"
#include "game/core/DogPowerManager.h"
#include "game/core/SystemData.h"
#include "game/core/UserData.h"
#include "game/progress/TutorialManager.h"
#include "game/progress/UnlockManager.h"
#include "game/trap/TrapManager.h"

namespace dov::migrations {
namespace {

// The steps use SQL for old tables, because the managers know only the current ones. Every statement can run
// twice: older versions of the game stored the version last and could be interrupted half-way.

void execute(const char* sql) { SQLiteBase::open().execute(sql); }

void nothing() {}

void explainHuntItemLevels() {
    const int goal = UnlockManager::getFeatureUnlockLevel(UnlockManager::FeatureHuntItemPowerUp);
    if (goal != UserData::getInstance()->getLastUnlockedId()) return;
    afterCommit([] { TutorialManager::setUnlockTutorial(TutorialManager::huntItemLevels, true); });
}

void limitDogPowers() { execute("update dog_power set level=5 where level>5"); }

void openGuild() {
    execute(R"(CREATE TABLE IF NOT EXISTS "hunter_guild_users" ("name" TEXT NOT NULL DEFAULT シェフくん,
               "user_id" TEXT NOT NULL UNIQUE, "meat_id" INTEGER NOT NULL DEFAULT 1,
               "vege_id" INTEGER NOT NULL DEFAULT 501, "is_active" INTEGER NOT NULL DEFAULT 1);
               INSERT OR IGNORE INTO "hunter_guild_users" ("name","user_id","meat_id","vege_id","is_active")
               VALUES ('シェフくん','self',1,501,1);)");
    UserData& player = *UserData::getInstance();
    player.setExtraMissionId(1);
    player.setExtraMissionStatusOn();
    // A player who owns the second hunt item is past the opening tutorial.
    if (SQLiteBase::rows<int>("select type_id from hunt_items where type_id=2").empty()) return;
    if (!TutorialManager::didFinishTutorial())
        TutorialManager::finishTutorial(TutorialManager::firstRareEvent);
    if (player.getLastUnlockedId() <= 1) player.setLastUnlockedId(2);
}

void addFoodExchange() {
    execute(R"(CREATE TABLE IF NOT EXISTS "food_exchange" ("key" TEXT UNIQUE, "value" INTEGER))");
}

void countTrapSuccesses() {
    if (SQLiteBase::rows<int>("select 1 from pragma_table_info('traps') where name='hunt_count'").empty())
        execute(R"(ALTER TABLE "traps" ADD "hunt_count" INTEGER DEFAULT 0;)");
    TrapManager::migrateTrapSuccessCount();
}

void addChefExams() {
    execute(R"(CREATE TABLE IF NOT EXISTS "cooking_arena" ("is_cleared" INTEGER NOT NULL DEFAULT 0,
               "is_new" INTEGER NOT NULL DEFAULT 1, "arena_id" INTEGER NOT NULL))");
}

void addCrossoverExams() {
    execute(R"(CREATE TABLE IF NOT EXISTS "collabo_cooking_arena" ("is_cleared" INTEGER NOT NULL DEFAULT 0,
               "is_new" INTEGER NOT NULL DEFAULT 1, "arena_id" INTEGER NOT NULL))");
    // Players who haven't unlocked the powers yet will see all of them at once, so none is marked as new.
    if (UnlockManager::isDogPowerupUnlocked()) return;
    DogPower* const late = DogPowerManager::getInstance()->getDogPowerData(DogPowerManager::knockDown);
    afterCommit([=] { late->updateNewFlag(false); });
}

void addCostumes() {
    execute(R"(CREATE TABLE IF NOT EXISTS "costume" ("type_id" INTEGER PRIMARY KEY NOT NULL UNIQUE);
               INSERT OR IGNORE INTO "costume" ("type_id") values (1);
               INSERT OR IGNORE INTO "costume" ("type_id") values (2))");
    UserData::getInstance()->setCurrentCostumeIdForChef(1);
    UserData::getInstance()->setCurrentCostumeIdForDog(1);
}

void addFishExchange() {
    execute(R"(CREATE TABLE IF NOT EXISTS "fish_exchange" ("key" TEXT UNIQUE, "value" INTEGER))");
}

void markCostumeRefund() {
    if (!SQLiteBase::rows<int>("select type_id from costume where type_id in (11, 12)").empty())
        UserData::getInstance()->setCostumeRefundFlag(1);
}

void addDiaExchange() {
    execute(R"(CREATE TABLE IF NOT EXISTS "dia_exchange" ("key" TEXT UNIQUE, "value" INTEGER))");
}

struct Step {
    const char* from;
    const char* to;
    void (*work)();
    bool hasNotes = false;
};

constexpr Step steps[] = {
    {"1.0.0", "1.1.0", nothing},
    {"1.1.0", "1.2.0", explainHuntItemLevels, true},
    {"1.2.0", "1.2.4", limitDogPowers},
    {"1.2.4", "1.3.0", openGuild},
    {"1.3.0", "1.4.0", addFoodExchange},
    {"1.4.0", "1.4.0.1", nothing},
    {"1.4.0.1", "1.4.1", countTrapSuccesses},
    {"1.4.1", "2.0.0", addChefExams},
    {"2.0.0", "2.1.0", addCrossoverExams},
    {"2.1.0", "2.2.0", addCostumes},
    {"2.2.0", "3.0.0", addFishExchange, true},
    {"3.0.0", "3.0.0.1", markCostumeRefund},
    {"3.0.0.1", "3.0.0.2", nothing, true},
    {"3.0.0.2", currentVersion, addDiaExchange, true},
};

}  // namespace

bool isKnown(const std::string& version) {
    for (const Step& step : steps)
        if (version == step.from) return true;
    return version.empty() || version == currentVersion;
}

bool run(SystemData& data) {
    std::string version;
    // In a transaction, so that a failed read is not mistaken for a new save, which has no version.
    if (!transaction([&] { version = data.getDBVersion(); })) return false;
    for (const Step& step : steps) {
        if (version != step.from) continue;
        const bool isDone = transaction([&] {
            step.work();
            data.setDBVersion(step.to);
            afterCommit([hasNotes = step.hasNotes] {
                if (hasNotes) settings().set(updatePopupKey, true);
                settings().flush();
            });
        });
        if (!isDone) {
            log::error("The save can't be upgraded from version " + version);
            return false;
        }
        version = step.to;
    }
    // A new save has no version. An unknown version can only be a newer one. It stays, or the newer game
    // would repeat its steps on this save.
    return !version.empty() || data.setDBVersion(currentVersion);
}

}  // namespace dov::migrations
