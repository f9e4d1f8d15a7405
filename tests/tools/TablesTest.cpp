/*
 * Makes the game load its data tables and turns the errors it logs into test failures that point
 * at a line of the table's file. A map pairs each table's name with a reader, which is a piece of
 * game code that loads that table. The fixture runs the reader, collects the logged errors and
 * rewrites them as file, line and reason. One test does this for the files in assets/tables, and
 * the other feeds in a table with a column left out to show that such an error is really caught.
 */
#include <algorithm>
#include <filesystem>
#include <fstream>
#include <set>

#include "engine/io/Files.h"
#include "game/app/SoundManager.h"
#include "game/app/TipsManager.h"
#include "game/arena/CollaborationCookingArenaManager.h"
#include "game/arena/CookingArenaManager.h"
#include "game/chase/ArenaManager.h"
#include "game/chase/Stage.h"
#include "game/core/CostumeManager.h"
#include "game/core/DogPowerManager.h"
#include "game/core/OtherParameter.h"
#include "game/core/tables/MD5.h"
#include "game/dog/DogAutoBonusManager.h"
#include "game/dog/DogBonusManager.h"
#include "game/event/screens/farmer/VegeBonusStartPopup.h"
#include "game/home/JunkItemManager.h"
#include "game/home/LoginBonusManager.h"
#include "game/home/MorningBonusManager.h"
#include "game/hunt/EventTextData.h"
#include "game/hunt/HuntEventManager.h"
#include "game/hunt/HuntItemManager.h"
#include "game/hunt/HuntTargetManager.h"
#include "game/hunt/MapManager.h"
#include "game/mission/MissionManager.h"
#include "game/progress/AchievementManager.h"
#include "game/progress/UnlockManager.h"
#include "game/restaurant/CookingItemManager.h"
#include "game/restaurant/RecipeManager.h"
#include "game/restaurant/StorehouseManager.h"
#include "game/restaurant/StoveManager.h"
#include "game/shop/InAppPurchaseManager.h"
#include "game/shop/ShopManager.h"
#include "game/trap/TrapManager.h"
#include "game/trap/TrapTarget.h"
#include "game/ui/BaseScene.h"
#include "game/ui/characters/CharaDataManager.h"
#include "game/ui/talk/TalkData.h"
#include "tests/game/guild/Friends.h"
#include "tests/support/GameTest.h"
#include "tests/support/ThePlayer.h"

namespace dov {
namespace {

namespace fs = std::filesystem;

/// Makes the game read the table with this name.
using Reader = std::function<void(const std::string& table)>;

// Ignores the table's name: asking for the manager is what sets off the reading, so several tables
// can share one manager in the map below.
template <class Manager>
void madeBy(const std::string&) {
    Manager::getInstance();
}

template <class Record>
void rowsOf(const std::string& table) {
    masterTable<Record>(table + ".json");
}

// Builds a stage from each row and drops it, since only the errors logged on the way matter here.
void stages(const std::string& table) {
    for (const MasterDataRow& row : ResourceUtils::getMasterData(table + ".json")) Stage::create(row);
}

/// Chases need these columns. `Stage` treats them as optional, because the farmer's fields lack them.
void chases(const std::string& table) {
    stages(table);
    // The texts are thrown away. Asking for the column is enough to have its absence logged, which
    // creating the stage does not do for an optional one.
    for (const MasterDataRow& row : ResourceUtils::getMasterData(table + ".json"))
        for (const char* const column : {"start_distance", "target_speed"}) row.text(column);
}

// The shelf comes from the template argument and not from the table's name, so only the entry in
// the readers map ties the two together. A wrong pair there would check a different table from the
// one named.
template <ShopType shelf>
void goods(const std::string&) {
    ShopManager::getShopContentsByType(shelf);
}

class Tables : public GameTest {
  protected:
    /// The errors that the game logs while it reads the table, as "FILE:LINE: error: …". A column missing in
    /// every row is reported once.
    std::set<std::string> faultsOf(const std::string& table) {
        // An unknown name makes at() throw std::out_of_range, so callers check that the reader
        // exists first.
        readers.at(table)(table);
        // The row number is cut from each message, so the same column missing in rows 1 and 2
        // gives two equal strings, which the set keeps once.
        std::set<std::string> faults;
        for (const std::string& error : takeErrors()) {  // such as "rank.json, row 2: there is no column x"
            // In the example, ".json" is found at 4 and ": " at 16, so the name is "rank" and the
            // reason starts at 18 with "there is no column x".
            const size_t name = error.find(".json"), reason = error.find(": ");
            // The table named in the message wins over the one requested, because a reader may
            // load more than one table. A message without ".json" is put down to the requested
            // table, and one without ": " is kept whole.
            faults.insert(placeOf(name == error.npos ? table : error.substr(0, name)) +
                          ": error: " + error.substr(reason == error.npos ? 0 : reason + 2));
        }
        return faults;
    }

    /// The file and line of the table's list of columns.
    static std::string placeOf(const std::string& table) {
        const std::string path = "assets/tables/" + table + ".json";
        std::ifstream file(path);
        int number = 1;
        // The count goes up only after a line without the list, so a list on the second line gives
        // 2. A file that cannot be opened gives 1, and one without the list gives one more than
        // its number of lines.
        for (std::string line; std::getline(file, line) && line.find("\"columns\"") == line.npos;) number++;
        return path + ":" + std::to_string(number);
    }

    // The key is the file's name without its extension. The map belongs to the fixture and not to
    // the class because some readers capture this to show scenes and press buttons.
    const std::map<std::string, Reader> readers{
        {"achievement", madeBy<AchievementManager>},
        {"arena_list", madeBy<ArenaManager>},
        {"arena_stages", chases},
        {"auto_dog_bonus", madeBy<DogAutoBonusManager>},
        {"characters", madeBy<CharaDataManager>},
        {"chef_rank_name", [](auto&) { player().getRankName(); }},
        {"collabo_cooking_arena_list", madeBy<CollaborationCookingArenaManager>},
        {"collabo_cooking_arena_stages", madeBy<CollaborationCookingArenaManager>},
        {"collabo_event_text_data", rowsOf<TalkData>},
        {"cooking_arena_list", madeBy<CookingArenaManager>},
        {"cooking_arena_stages", madeBy<CookingArenaManager>},
        {"cooking_items", madeBy<CookingItemManager>},
        {"cooking_slot", [](auto&) { StoveManager::getInstance()->getMaxStoveNum(); }},
        {"costume_bonus_list", madeBy<CostumeManager>},
        {"costume_list", madeBy<CostumeManager>},
        {"dia_exchange_event_text_data", rowsOf<TalkData>},
        {"dog_bonus", madeBy<DogBonusManager>},
        {"dog_powerup", madeBy<DogPowerManager>},
        {"extra_mission_event_text_data", rowsOf<TalkData>},
        {"fish_exchange_event_text_data", rowsOf<TalkData>},
        {"food_exchange_event_text_data", rowsOf<TalkData>},
        {"foods", madeBy<FoodManager>},
        {"hunt_items", madeBy<HuntItemManager>},
        {"hunt_targets", madeBy<HuntTargetManager>},
        {"hunter_guild_npc_event_text_data", rowsOf<TalkData>},
        {"hunting_events", madeBy<HuntEventManager>},
        {"illegal_event_text_data", rowsOf<TalkData>},
        {"initial_data", madeBy<UserData>},
        {"junk_items", madeBy<JunkItemManager>},
        {"login_bonus", [](auto&) { LoginBonusManager::getLoginBonusArray(); }},
        {"map", madeBy<MapManager>},
        {"minigame_stages", chases},
        {"mission_event_text_data", rowsOf<TalkData>},
        {"mission_extra", [](auto&) { MissionManager::getExtraMission(1); }},
        {"mission_main", [](auto&) { MissionManager::getMainMission(1); }},
        {"mission_spot", [](auto&) { MissionManager::getMissionSpots(); }},
        {"mission_spot_rank", madeBy<MissionManager>},
        {"morning_bonus", madeBy<MorningBonusManager>},
        {"other_parameters", madeBy<OtherParameter>},
        {"pair_reward",
         [this](auto&) {
             show(Scene::with<BaseScene>());  // for the popup that shows the reward
             // Hearing from a friend is what leads to this table, so the scene has to be on show
             // before this call.
             tests::hearFriends(tests::member("friend"));
         }},
        {"rank", [](auto&) { UserData::getRankTable(1); }},
        {"rankup_data", [](auto&) { UserData::getRankupData(2); }},
        {"rare_hunt_event_text_data", rowsOf<EventTextData>},
        {"rare_hunt_events", madeBy<HuntEventManager>},
        {"recipes", [](auto&) { RecipeManager::getInstance()->getAllRecipes(); }},
        {"shop_coin", goods<ShopTypeCoin>},
        {"shop_cooking_items", goods<ShopTypeCooking>},
        {"shop_costume", goods<ShopTypeCostume>},
        {"shop_diamond", madeBy<InAppPurchaseManager>},
        {"shop_foods", goods<ShopTypeFood>},
        {"shop_hunt_items", goods<ShopTypeHunt>},
        {"shop_recipes", goods<ShopTypeRecipe>},
        {"shop_redcow", goods<ShopTypeRedcow>},
        {"shop_rest", goods<ShopTypeRest>},
        {"shop_traps", goods<ShopTypeTrap>},
        {"slaughter_event_text_data", rowsOf<TalkDataSlaughter>},
        {"sound_names", madeBy<SoundManager>},
        {"storehouse_slot", [](auto&) { StorehouseManager::canExpand(); }},
        {"talk_event_se", madeBy<SoundManager>},
        {"tips_rank_data", [](auto&) { TipsManager::shouldShowTips(); }},
        {"trap_target_data", [](auto&) { TrapTarget::getTrapTarget(1); }},
        {"traps", madeBy<TrapManager>},
        {"tutorial_event_text_data", rowsOf<TalkData>},
        {"unlock_event_text_data", rowsOf<TalkData>},
        {"unlock_features", [](auto&) { UnlockManager::getUnlockFeatures(1); }},
        {"unlock_list", [](auto&) { UnlockManager::getAllResources(); }},
        {"vege_bonus_list", [](auto&) { VegeBonusManager::getBonusData(); }},
        {"vege_bonus_share",
         [this](auto&) {
             // This table is reached through the screen: the popup is shown, gets half a second,
             // and then its button is pressed. The order matters, as the button has to be there
             // for the press.
             show(VegeBonusStartPopup::create(VegeBonusData()));
             wait(0.5);
             press("シェア");
         }},
        {"vege_bonus_stage", stages},
        {"vegetable_events", madeBy<HuntEventManager>},
        {"world_mode_unlock_event_text_data", rowsOf<TalkData>},
    };
};

// ./check --assets runs this test, too.
TEST_F(Tables, AreReadByTheGame) {
    for (const fs::directory_entry& file : fs::directory_iterator("assets/tables")) {
        // For assets/tables/rank.json the stem is "rank", the form that the map's keys have.
        const std::string table = file.path().stem();
        ASSERT_TRUE(readers.contains(table))
            << file.path().string() << ":1: error: add the table's reader to this test";
        // ADD_FAILURE does not stop the test, so one run lists the faults of all the tables it
        // reaches.
        for (const std::string& fault : faultsOf(table)) ADD_FAILURE() << fault;
    }
}

TEST_F(Tables, MissAColumnThatTheGameReads) {
    fs::create_directories(folder() + "master_data_enc");
    const std::string path = folder() + "master_data_enc/" + md5("shop_diamond.json");
    // Both rows leave out item_num, and the test still expects a single error.
    files::write(
        path,
        R"([{"store_id": "a", "price": "1", "num": "2"}, {"store_id": "b", "price": "1", "num": "2"}])");
    // The argument is worked out before write is called, so the plain text is read in full before
    // the same file is overwritten with the encrypted one.
    files::write(path, ResourceUtils::decryptoData(path));  // the function also encrypts
    // Must come before the table is read, so that the game finds the file written above.
    files::setSearchPaths({folder()});
    // The place still comes from the real file in assets/tables, because placeOf does not use the
    // search paths. The 2 therefore holds only while that file has its list of columns on the
    // second line.
    EXPECT_EQ(faultsOf("shop_diamond"),
              std::set<std::string>{"assets/tables/shop_diamond.json:2: error: there is no column item_num"});
}

}  // namespace
}  // namespace dov
