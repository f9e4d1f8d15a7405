/*
 * Runs the real asset compiler as a separate process on small projects and checks its messages,
 * its exit status and the files it packs. A list of faulty projects drives one parameterised test;
 * the other tests look at pictures, animations, sounds, stages, tables and the cache. They write
 * files through a helper, run the compiler and then read the pack. The project and its cache last
 * as long as the helper, so later runs in a test build on the earlier ones, and `status` belongs
 * to the latest run.
 */
#include <gtest/gtest.h>
#include <sys/wait.h>

#include <array>
#include <cstdio>
#include <filesystem>
#include <fstream>
#include <map>
#include <sstream>
#include <vector>

#include "game/ui/characters/SamFile.h"
#include "tests/support/TemporaryFolder.h"

namespace dov {
namespace {

namespace fs = std::filesystem;

// 1f352 is the code point of 🍒, the emoji that the projects below use in their lists, art and
// rigs.
constexpr const char* emoji = "node_modules/@lobehub/fluent-emoji-modern/assets/1f352.svg";
constexpr const char* square =
    R"(<svg width="8" height="8"><rect width="8" height="8" fill="#8a4f24"/></svg>)";

/// A small project that the real compiler packs, with a cache of its own.
class Assetc {
  public:
    // Adds a drawing for the emoji to the project, so that the tests don't depend on the installed
    // package.
    explicit Assetc(const std::map<std::string, std::string>& files) {
        for (const auto& [path, text] : files) write(path, text);
        write(emoji, R"(<svg viewBox="0 0 32 32"><circle id="a" cx="16" cy="16" r="12" fill="#f00"/></svg>)");
    }

    // Creates missing folders and replaces an existing file. The stream is a temporary that closes
    // at the end of the statement, so the text is on the disk before run() starts the compiler.
    void write(const std::string& path, const std::string& text) const {
        fs::create_directories(fs::path(root() + path).parent_path());
        std::ofstream(root() + path) << text;
    }

    /// Returns the compiler's output and sets `status` to its exit status.
    std::string run(const std::string& options = "", const std::string& pack = "pack") {
        // Runs inside the project, so that messages name relative paths such as
        // assets/tables/foods.json. The relative cache folder also lies in the project: packs of
        // the same helper share it, and other tests don't see it. Errors go into the same stream
        // as the normal output.
        const std::string command =
            "cd " + root() + " && XDG_CACHE_HOME=cache '" ASSETC "' " + options + " assets " + pack + " 2>&1";
        FILE* output = popen(command.c_str(), "r");
        std::string text;
        // Reads until the compiler closes its output. Only then does pclose wait for its end.
        std::array<char, 4096> part{};
        while (const size_t size = fread(part.data(), 1, part.size(), output)) text.append(part.data(), size);
        // pclose returns a wait status, in which an exit code of 1 is stored as 256. The macro
        // takes the code out of it.
        status = WEXITSTATUS(pclose(output));
        return text;
    }

    // A missing file gives an empty string and no error. A test can thus compare with "" to see
    // that something is not in the pack.
    std::string read(const std::string& path) const {
        std::ostringstream text;
        text << std::ifstream(root() + path, std::ios::binary).rdbuf();
        return text.str();
    }

    // Stays -1 until run() has been called.
    int status = -1;

  private:
    std::string root() const { return folder.path + "project/"; }

    TemporaryFolder folder;
};

std::string table(const std::string& columns, const std::string& rows) {
    return "{\"columns\": {" + columns + "},\n\"rows\": [\n" + rows + "]}";
}

// The name becomes a part of the test's name, so it has to be unique and may hold only letters,
// digits and underscores. The message is searched for in the output and may begin in the middle of
// a path.
struct Fault {
    const char* name;
    std::map<std::string, std::string> files;
    std::string message;
};

class AssetcFaults : public testing::TestWithParam<Fault> {};

TEST_P(AssetcFaults, AreNamedWithFileAndLine) {
    Assetc compiler(GetParam().files);
    // The whole output is printed if the message is not found, which shows what the compiler
    // reported instead.
    const std::string said = compiler.run("--strict");
    EXPECT_NE(said.find(GetParam().message), std::string::npos) << said;
    EXPECT_EQ(compiler.status, 1);
}

// A type without "=" has no default. A row that leaves out the price is therefore a fault, and
// 1..9 limits its value.
const std::string idAndPrice = R"("id": "id", "price": "int 1..9")";
const std::string foodColumns =
    R"x("id": "id", "note_index": "int", "genre_id": "int = 1", "cooking_stuff": "list (ref foods : int) = []",
    "is_fish": "flag = false", "hidden_for_update": "flag = false")x";
const std::string recipes = table(R"("id": "id", "unlock_food_id": "int")",
                                  R"({"id": 1, "unlock_food_id": 1001}, {"id": 2, "unlock_food_id": 1002})");
// Neither column has a default, so a rank's row has to give both numbers.
const std::string rankColumns = R"("rank": "int", "need_exp": "int")";
const std::string toolColumns = R"("id": "id", "target_id": "int = 1", "unlock_level": "int = 1",
    "is_world_mode": "flag = false", "powerup_num": "list int = []", "powerup_freq": "list int = []")";
const std::string placeColumns =
    R"("id": "id", "need_hunt_item_id": "int = 1", "hunting_event_id": "int = 1", "rare_event_id": "int = 1")";

const std::vector<Fault> planted = {

    Fault{"MissingColumn",
          {{"assets/tables/foods.json", table(idAndPrice, "{\"id\": 1}")}},
          "assets/tables/foods.json:3: error: \"price\" is missing"},
    Fault{"UnknownColumn",
          {{"assets/tables/foods.json", table(R"("id": "id")", R"({"id": 1, "prise": 2})")}},
          "foods.json:3: error: there is no column \"prise\""},
    Fault{"WrongType",
          {{"assets/tables/foods.json", table(idAndPrice, R"({"id": 1, "price": "2"})")}},
          "foods.json:3: error: \"price\" has to be a number"},
    Fault{"OutOfRange",
          {{"assets/tables/foods.json", table(idAndPrice, R"({"id": 1, "price": 10})")}},
          "foods.json:3: error: \"price\" 10 is not within 1..9"},
    Fault{"DoubledId",
          {{"assets/tables/foods.json", table(R"("id": "id")", "{\"id\": 1},\n{\"id\": 1}")}},
          "foods.json:4: error: \"id\" 1 is in two rows"},
    Fault{"IdThatLeadsNowhere",
          {{"assets/tables/foods.json", table(R"("id": "id")", "{\"id\": 1}")},
           {"assets/tables/shop.json", table(R"x("sold": "list (ref foods | 0 | 99 : int)")x",
                                             "{\"sold\": [[1, 5], [0, 1], [99, 1],\n[2, 5]]}")}},
          "shop.json:4: error: \"sold\" 2 is not in foods.id"},
    Fault{"SpotOrderInNoPool",
          {{"assets/tables/mission_spot.json",
            table(R"("id": "id", "need_foods": "list int = []")", "{\"id\": 1},\n{\"id\": 2}")},
           {"assets/tables/mission_spot_rank.json",
            table(R"("id": "id", "mission_spot_ids": "list int")", R"({"id": 1, "mission_spot_ids": [1]})")}},
          "mission_spot.json:4: error: this order is in no pool"},
    Fault{"GoalThatOpensAnEmptyShop",
          {{"assets/tables/unlock_list.json",
            table(R"("need_mission_id": "int", "unlock_feature_ids": "list int")",
                  R"({"need_mission_id": 1, "unlock_feature_ids": [11]})")},
           {"assets/tables/mission_main.json",
            table(R"x("id": "id", "need_foods": "list (int : int)")x",
                  R"({"id": 1, "need_foods": [[1001, 3]]}, {"id": 2, "need_foods": [[1002, 3]]})")},
           {"assets/tables/recipes.json",
            table(R"("id": "id", "unlock_food_id": "int")",
                  R"({"id": 1, "unlock_food_id": 1001}, {"id": 2, "unlock_food_id": 1002})")},
           {"assets/tables/shop_recipes.json",
            table(R"("recipe_id": "int", "unlock_level": "int")",
                  R"({"recipe_id": 1, "unlock_level": 4}, {"recipe_id": 2, "unlock_level": 9})")},
           {"assets/tables/shop_foods.json",
            table(R"("food_id": "int", "unlock_level": "int")", R"({"food_id": 501, "unlock_level": 5})")}},
          "unlock_list.json:3: error: this goal can be reached at rank 4, when shop_foods has no goods yet"},
    Fault{"HiddenIngredient",
          {{"assets/tables/foods.json",
            table(foodColumns, R"({"id": 1, "note_index": 1, "hidden_for_update": true},
                                  {"id": 1001, "note_index": 1, "cooking_stuff": [[1, 2]]})")},
           {"assets/tables/recipes.json", recipes}},
          "foods.json:4: error: this food is hidden, but assets/tables/foods.json:5 needs it"},
    Fault{
        "DishWithoutAGenre",
        {{"assets/tables/foods.json", table(foodColumns, R"({"id": 1001, "note_index": 1, "genre_id": 0})")},
         {"assets/tables/recipes.json", recipes}},
        "foods.json:4: error: a dish needs a \"genre_id\""},
    Fault{"DishWithoutARecipe",
          {{"assets/tables/foods.json", table(foodColumns, R"({"id": 1003, "note_index": 1})")},
           {"assets/tables/recipes.json", recipes}},
          "foods.json:4: error: no recipe makes this dish"},
    Fault{"DishThatNeedsItself",
          {{"assets/tables/foods.json",
            table(foodColumns, R"({"id": 1001, "note_index": 1, "cooking_stuff": [[1002, 1]]},
                                  {"id": 1002, "note_index": 2, "cooking_stuff": [[1001, 1]]})")},
           {"assets/tables/recipes.json", recipes}},
          "foods.json:4: error: this dish needs itself"},
    Fault{"DoubledNoteIndex",
          {{"assets/tables/foods.json",
            table(foodColumns, "{\"id\": 1, \"note_index\": 1},\n{\"id\": 2, \"note_index\": 1}")}},
          "foods.json:5: error: another ingredient has this \"note_index\""},
    Fault{
        "FishAmongTheLandAnimals",
        {{"assets/tables/foods.json", table(foodColumns, R"({"id": 1, "note_index": 1, "is_fish": true})")}},
        "foods.json:4: error: \"is_fish\" has to be true for meats from 21 on"},
    Fault{"RecipeThatMakesARawFood",
          {{"assets/tables/recipes.json",
            table(R"("id": "id", "unlock_food_id": "int")", R"({"id": 1, "unlock_food_id": 501})")}},
          "recipes.json:3: error: this recipe has to make dish 1001"},
    Fault{"OrderOfARawFood",
          {{"assets/tables/mission_extra.json",
            table(R"x("need_foods": "list (int : int)")x", R"({"need_foods": [[1001, 1], [501, 2]]})")}},
          "mission_extra.json:3: error: this order needs 501, which is no dish"},
    Fault{"LastTitleOutOfReach",
          {{"assets/tables/foods.json", table(foodColumns, R"({"id": 1001, "note_index": 1})")},
           {"assets/tables/recipes.json", recipes},
           {"assets/tables/chef_rank_name.json",
            table(R"("unlock_num": "int")", "{\"unlock_num\": 0},\n{\"unlock_num\": 2}")}},
          "chef_rank_name.json:4: error: \"unlock_num\" has to be 1: there are 1 dishes"},
    Fault{"MissingRank",
          {{"assets/tables/rank.json",
            table(rankColumns, "{\"rank\": 1, \"need_exp\": 0},\n{\"rank\": 3, \"need_exp\": 9}")}},
          "rank.json:4: error: the row of rank 2 has to be here"},
    Fault{"MissingLastRank",
          {{"assets/tables/rank.json", table(rankColumns, R"({"rank": 1, "need_exp": 0})")},
           {"assets/tables/other_parameters.json", table(R"("stop_level": "int")", R"({"stop_level": 2})")}},
          "rank.json:3: error: the row of rank 2 has to follow"},
    Fault{"RankForLessExperience",
          {{"assets/tables/rank.json",
            table(rankColumns, "{\"rank\": 1, \"need_exp\": 5},\n{\"rank\": 2, \"need_exp\": 4}")}},
          "rank.json:4: error: \"need_exp\" has to be higher"},
    Fault{"RenamedColumn",
          {{"assets/tables/rank.json", table(R"("rank": "int", "exp": "int")", R"({"rank": 1, "exp": 0})")}},
          "rank.json:1: error: there is no column \"need_exp\""},
    Fault{"GoodsThatTheirRankDoesNotAnnounce",
          {{"assets/tables/shop_recipes.json",
            table(R"("recipe_id": "int", "unlock_level": "int")", R"({"recipe_id": 1, "unlock_level": 2})")},
           {"assets/tables/rankup_data.json",
            table(R"("rank": "int", "new_recipes": "colons int", "new_foods": "colons int = []",
                  "new_cooking_items": "colons int = []", "new_hunt_items": "colons int = []",
                  "new_traps": "colons int = []")",
                  "{\"rank\": 2, \"new_recipes\": []},\n{\"rank\": 3, \"new_recipes\": [1]}")}},
          "rankup_data.json:6: error: \"new_recipes\" has 1, which shop_recipes doesn't sell from this rank "
          "on\n"
          "assets/tables/shop_recipes.json:3: error: \"new_recipes\" of rank 2 in rankup_data doesn't have "
          "this"},
    Fault{"ToolWhoseLevelBringsNothing",
          {{"assets/tables/hunt_items.json",
            table(toolColumns, R"({"id": 1, "powerup_num": [0, 1, 1], "powerup_freq": [0, 0, 0]})")}},
          "hunt_items.json:4: error: \"powerup_freq\" has to rise with level 2"},
    Fault{"AnimalWithTheMeatOfAnother",
          {{"assets/tables/hunt_targets.json",
            table(R"("id": "id", "food_id": "int", "reward_recipe_id": "int = 1")",
                  R"({"id": 1, "food_id": 2})")}},
          "hunt_targets.json:3: error: \"food_id\" has to be the same as \"id\""},
    Fault{"PlaceWithTheEventOfAnother",
          {{"assets/tables/map.json", table(placeColumns, R"({"id": 1, "rare_event_id": 2})")}},
          "map.json:3: error: \"rare_event_id\" has to be the same as \"id\""},
    Fault{"PlaceWithoutAPriceOfCoins",
          {{"assets/tables/map.json", table(placeColumns, R"({"id": 1})")},
           {"assets/tables/shop_coin.json", table(R"("price_1": "int")", R"({"price_1": 5})")}},
          "map.json:3: error: shop_coin has no column \"num_1\" for this place"},
    Fault{"PlaceAbroadWithoutItsOrder",
          {{"assets/tables/hunt_items.json", table(toolColumns, R"({"id": 16, "is_world_mode": true})")},
           {"assets/tables/hunt_targets.json",
            table(R"("id": "id", "food_id": "int", "reward_recipe_id": "int")",
                  R"({"id": 1, "food_id": 1, "reward_recipe_id": 1})")},
           {"assets/tables/mission_main.json",
            table(R"x("id": "id", "need_foods": "list (int : int)")x",
                  R"({"id": 15, "need_foods": [[1001, 1]]}, {"id": 16, "need_foods": [[1002, 1]]})")}},
          "hunt_items.json:4: error: no main order between 15 and 29 asks for 1001"},
    Fault{"SoundOfATable",
          {{"assets/tables/cues.json", table(R"("name": "sound")", R"({"name": "moo"})")}},
          "cues.json:3: error: \"name\" there is no sound moo"},
    Fault{"SectionOfATable",
          {{"assets/tables/talk.json", table(R"("move": "section")", R"({"move": "fly"})")}},
          "talk.json:3: error: \"move\" no animation has a section fly"},
    Fault{"PictureOfATable",
          {{"assets/tables/foods.json", table(R"("id": "picture images/food_%d.png")", R"({"id": 7})")}},
          "foods.json:3: error: \"id\" there is no picture images/food_7.png"},
    Fault{"PictureThatTheCodeNames",
          {{"assets/images/a.svg", square}, {"game/A.cpp", "\n\"images/b.png\""}},
          "game/A.cpp:2: error: the pack has no images/b.png"},
    Fault{"FamilyThatTheCodeNames",
          {{"assets/images/a_x.svg", square}, {"game/A.cpp", "\"images/a_%d_b.png\""}},
          "game/A.cpp:1: error: the pack has no images/a_%d_b.png"},
    Fault{"UndrawnPicture",
          {{"assets/pictures/all.txt", "# Icons\ncoin 8x8"}},
          "all.txt:2: error: images/coin.png is not drawn yet"},
    Fault{"OtherSizeThanListed",
          {{"assets/pictures/all.txt", "coin 9x8"}, {"assets/images/coin.svg", square}},
          "coin.svg:1: error: is 8x8, but the list says 9x8"},
    Fault{"SliceThatSmears",
          {{"assets/pictures/all.txt", "box 8x8 slice=3,3,2,2"},
           {"assets/images/box.svg", R"(<svg width="8" height="8"><rect width="4" height="8"/></svg>)"}},
          "all.txt:1: error: column 4 differs from its neighbour"},
    Fault{"UnknownPart",
          {{"assets/images/a.svg", "<svg width=\"8\" height=\"8\">\n<part name=\"oak\"/></svg>"}},
          "a.svg:2: error: there is no part \"oak\""},
    Fault{"ChaseWithoutAWay",
          {{"assets/stages/field.json",
            "{\"name\": \"\", \"start\": [\"...\",\n\"^o.\"], \"loop\": [\"...\"]}"}},
          "field.json:2: error: from lane 1 there is no way into this row"},
    Fault{"AnimationWithoutASection",
          {{"assets/animations/list.txt", "\ndog 9x9 dog run"},
           {"assets/animations/dog.rig", "section walk 1"}},
          "list.txt:2: error: the rig has no section run"},
    Fault{"PieceThatHangsFromNothing",
          {{"assets/animations/list.txt", "dog 9x9 dog run"},
           {"assets/animations/dog.rig", "\npiece leg body 0,0"}},
          "dog.rig:2: error: there is no piece body above"},
    Fault{
        "LookThatNobodyDrew",
        {{"assets/animations/list.txt", "dog 9x9 dog run"},
         {"assets/animations/dog.rig", "piece head stage 0,0 🍒\nsection run 1\nhead look 0:plain .5:blink"}},
        "dog.rig:3: error: head has no look blink"},
    Fault{"PartsOfOneName",
          {{"assets/parts/a/oak.svg", "<svg/>"},
           {"assets/parts/b/oak.svg", "<svg/>"},
           {"assets/images/a.svg", R"(<svg width="8" height="8"><part name="oak"/></svg>)"}},
          "parts/b/oak.svg: error: shares its name with assets/parts/a/oak.svg"},
    Fault{"PuppetWithoutAFace",
          {{"assets/animations/list.txt", "\ncat_%d 9x9 each=7 cat sit"},
           {"assets/animations/cat.rig", "piece face stage 0,0 @cats\nsection sit 1"},
           {"assets/art/cats.txt", "8 🍒"}},
          "list.txt:2: error: there is no drawing for the face"},
    Fault{"OptionThatArtWouldIgnore",
          {{"assets/pictures/all.txt", "cat 8x8 @cats:8 hue=90"}, {"assets/art/cats.txt", "8 🍒"}},
          "all.txt:1: error: @cats:8 takes only at, size and mirror"},
    Fault{"InstrumentThatNobodyBuilt",
          {{"assets/sounds/instruments.txt", "bell tones=1:1 fade=1"},
           {"assets/sounds/effects.txt", "\nding 1 bel | c5 |"}},
          "effects.txt:2: error: there is no instrument bel"},
    Fault{"BarThatDoesNotEnd",
          {{"assets/sounds/instruments.txt", "bell tones=1:1 fade=1"},
           {"assets/sounds/song.score", "tempo 60\ntune a\nbell | c5 (e5 | g5 |\nplay a"}},
          "song.score:3: error: a bar is empty or not closed"},
    Fault{"BrokenLayout", {{"assets/json/home.json", "{\n\"x\": }"}}, "home.json:2: error: "},
    Fault{"TextThatTheGameCannotRead",
          {{"assets/strings/Localized_jp.txt", "url = https://example.org"}},
          "Localized_jp.txt:1: error: the game can't read a text with //"}};

// Names the tests after their faults instead of numbering them, for example
// Planted/AssetcFaults.AreNamedWithFileAndLine/DoubledId.
INSTANTIATE_TEST_SUITE_P(Planted, AssetcFaults, testing::ValuesIn(planted),
                         [](const auto& fault) { return fault.param.name; });

TEST(Assetc, NamesNoRowThatRefersToABrokenTable) {
    Assetc compiler({{"assets/tables/foods.json", "{\"columns\": {},\n\"rows\": [}"},
                     {"assets/tables/shop.json", table(R"("sold": "ref foods")", R"({"sold": 1})")}});
    // Compares the whole output. The shop's reference to the unreadable foods would otherwise add
    // a second message, which only distracts from the cause.
    EXPECT_EQ(compiler.run("--strict"),
              "assets/tables/foods.json:2: error: a value is missing or misspelt here\n");
    EXPECT_EQ(compiler.status, 1);
}

TEST(Assetc, LetsDrawingsLackWhileTheirListIsPending) {
    // Both the list and the code name a coin that has no drawing. Without "pending", the list
    // alone would be a fault, as in UndrawnPicture.
    Assetc compiler(
        {{"assets/pictures/all.txt", "pending\ncoin 8x8"}, {"game/A.cpp", "\"images/coin.png\""}});
    compiler.run("--strict");
    EXPECT_EQ(compiler.status, 0);
    // A PNG file begins with one byte that is not text, followed by these three letters. The
    // picture exists although nobody drew it.
    EXPECT_EQ(compiler.read("pack/images/coin.png").substr(1, 3), "PNG");
}

TEST(Assetc, MirrorsALineOfArt) {
    // The drawing sits left of the middle. A round one in the centre would look the same after
    // mirroring, and the comparison below would prove nothing.
    Assetc compiler({{"assets/art/cats.txt", "1 🍒 at=25,50 size=50"},
                     {"assets/pictures/all.txt", "left 8x8 @cats:1\nturned 8x8 @cats:1 mirror=yes"}});
    compiler.run();
    ASSERT_EQ(compiler.status, 0);
    EXPECT_NE(compiler.read("pack/images/turned.png"), compiler.read("pack/images/left.png"));
}

TEST(Assetc, MeasuresWhereADishStandsInItsPicture) {
    // The solid part reaches from 4 to 13, which gives the height 9. Below it is a faint strip
    // from 13 to 16 that doesn't count, so the dish stands 20 - 13 = 7 above the lower edge.
    Assetc compiler({{"assets/pictures/foods.txt", "illust_food_l_5 10x20"},
                     {"assets/images/illust_food_l_5.svg",
                      R"(<svg width="10" height="20"><rect y="4" width="10" height="9" fill="#8a4f24"/>)"
                      R"(<rect y="13" width="10" height="3" opacity=".3"/></svg>)"}});
    compiler.run();
    EXPECT_EQ(compiler.read("pack/json/food_l/height.json"),
              "{\n  \"illust_food_l_5\": {\"height\": 9, \"bottom_y\": 7}\n}\n");
}

TEST(Assetc, PlaysARigAsItsTracksSay) {
    // The arm is a bare joint at (10, 20), and the hand with the square hangs 10 below it. Within
    // 0.2 seconds the arm turns by 90 degrees and takes the hand along.
    Assetc compiler({{"assets/parts/square.svg", R"(<svg><rect width="8" height="8" fill="#8a4f24"/></svg>)"},
                     {"assets/animations/list.txt", "arm 40x50 arm at=0,0 rest bend"},
                     {"assets/animations/arm.rig",
                      "piece arm stage 10,20\npiece hand arm 0,10 :square\n"
                      "section rest 1\nsection bend 0.2\narm turn even 0 90"}});
    // The exact text also shows that no placeholder stands in for a missing drawing.
    EXPECT_EQ(compiler.run(), "Asset pack: 3 files, 1 rebuilt, 0 placeholders\n");
    SamFile arm;
    std::string fault;
    ASSERT_TRUE(arm.read(compiler.read("pack/animation/sac/arm.sam"), fault)) << fault;
    const CutoutAnimLabel* bend = arm.section("bend");
    ASSERT_NE(bend, nullptr);
    // `last` is itself a frame of the section, as its use below shows, so the difference of the
    // two is the number of steps between frames.
    EXPECT_FLOAT_EQ(static_cast<float>(bend->last - bend->first) / static_cast<float>(arm.framesPerSecond),
                    0.2f);

    // The picture has an empty rim, so the square's far corner is at (9, 9) from the top left. The bend turns
    // down into left.
    ASSERT_EQ(arm.frame(bend->last).size(), 1u);
    // The game's y axis points up, so 9 from the top is the height minus 9.
    const Vec2 corner = arm.frame(bend->last)[0].place * Vec2{9, arm.images[0].size.height - 9};
    // Before the turn the corner is 8 to the right of the arm's joint and 10 + 8 below it.
    // Afterwards it is 18 to the left and 8 below: x is 10 - 18 = -8, and y is 28 from the top of
    // the stage, or 22 from the bottom.
    EXPECT_NEAR(corner.x, 10 - 10 - 8, 0.1);
    EXPECT_NEAR(corner.y, 50 - (20 + 8), 0.1);

    // The list stays the same and only the rig changes. This version, with the square on the arm
    // itself, is also the base of the longer arm below.
    compiler.write("assets/animations/arm.rig",
                   "piece arm stage 10,20 :square\nsection rest 1\nsection bend 0.5");
    EXPECT_NE(compiler.run().find("1 rebuilt"), std::string::npos) << "the animation depends on its rig";

    // The animation keeps its name but now uses another rig, which takes over the first one and
    // defines the piece `arm` again.
    compiler.write("assets/animations/list.txt", "arm 40x50 longarm at=0,0 rest");
    compiler.write("assets/animations/longarm.rig", "like arm\npiece arm stage 20,20 :square");
    compiler.run();
    ASSERT_TRUE(arm.read(compiler.read("pack/animation/sac/arm.sam"), fault)) << fault;
    ASSERT_EQ(arm.frame(0).size(), 1u) << "the piece must replace the one of the rig that it is like";
    // The square starts at 20, and the empty rim puts the corner of its picture one further left.
    EXPECT_NEAR((arm.frame(0)[0].place * Vec2{0, 0}).x, 20 - 1, 0.1);
}

/// The length that an MP3 file's first frame gives, without the samples that players skip at both ends.
double secondsOf(const std::string& mp3) {
    // The tag has one of two names. find() returns the largest number for the one that is missing,
    // so the smaller result is the one that was found.
    const size_t tag = std::min(mp3.find("Xing"), mp3.find("Info"));
    // A file that is missing or has no such tag gives 0, which fails the comparison of its length.
    if (tag == std::string::npos) return 0;
    uint32_t frames = 0;
    // The number of frames follows the tag's name and four bytes of flags, with the highest byte
    // first: 0, 0, 1, 44 means 300.
    for (size_t i = 8; i < 12; i++) frames = frames << 8 | static_cast<uint8_t>(mp3[tag + i]);
    uint32_t skips = 0;  // skipped samples: twelve bits for each end
    // Three bytes hold both numbers: 0x2404E1 means 0x240 = 576 samples at the start and 0x4E1 =
    // 1249 at the end.
    for (size_t i = 21; i < 24; i++) skips = skips << 8 | static_cast<uint8_t>(mp3.at(mp3.find("LAME") + i));
    // A frame has 1152 samples. With the 300 frames and the skips above, 345600 - 576 - 1249 =
    // 343775 samples remain, or about 7.8 seconds.
    return (frames * 1152 - (skips >> 12) - (skips & 0xFFF)) / 44100.0;
}

TEST(Assetc, PlaysAScoreFromEndToEnd) {
    // Tune a has two bars and tune b has one, so "a b a" makes five. A bar has three beats, and at
    // tempo 120 a beat lasts half a second.
    Assetc compiler({{"assets/sounds/instruments.txt", "bell tones=1:1 fade=1"},
                     {"assets/sounds/song.score",
                      "tempo 120\nbeats 3\ntune a\nchords | C | F G |\nbell | 1 - r | x |\n"
                      "tune b\nbell | c5>e5 (f5 g5) . |\nplay a b a"},
                     {"assets/sounds/effects.txt", "ding .2 bell | c6 |"}});
    compiler.run();
    ASSERT_EQ(compiler.status, 0);
    // Five bars of three beats make 7.5 seconds. A tune that is left out or a bar that is counted
    // wrongly changes this by at least 1.5 seconds, far more than the tolerance.
    EXPECT_NEAR(secondsOf(compiler.read("pack/sounds/song.mp3")), 5 * 3 * 0.5, 0.1);
    EXPECT_NEAR(secondsOf(compiler.read("pack/sounds/ding.mp3")), 0.2, 0.15) << "the silent end is cut off";
}

std::string unscrambled(std::string text) {
    const std::string key = DOVRELIN_ASSET_KEY;
    // The key starts again when it is used up. XOR undoes itself, so the same step would also
    // scramble a text.
    for (size_t i = 0; i < text.size(); i++) text[i] = static_cast<char>(text[i] ^ key[i % key.size()]);
    return text;
}

TEST(Assetc, TurnsADrawnChaseIntoCellsFromFarToNear) {
    // The rows of a drawing run from near to far: the first one of "start" becomes y 0 and the
    // second one y 1. After them the two rows of "loop" repeat up to y 419, which is 209 times.
    // The compiler writes the cells in the opposite order, with the farthest row first.
    const std::string drawn = R"({"name": "Hill", "start": ["..", "*+"], "loop": [".o", "^."]})";
    Assetc compiler({{"assets/stages/field.json", drawn}});
    compiler.run();
    const std::string field =
        unscrambled(compiler.read("pack/stages_enc/8b02ae8f2ecea7d6e3465b8307226eba"));  // "field.json"
    // The loop's second row "^." falls on the odd numbers and ends at 419, and ".o" is at 418.
    // This shows the types of three signs: "^" is 4, "o" is 1 and "." is 0.
    const std::string far = R"({"name":"Hill","line_num":2,"cell_data":[)"
                            R"({"x":0,"y":419,"type":4},{"x":1,"y":419,"type":0},)"
                            R"({"x":0,"y":418,"type":0},{"x":1,"y":418,"type":1},)";
    // These are the two rows of "start": "*" is 2 and "+" is 3, and the empty row is the nearest.
    const std::string near = R"({"x":0,"y":1,"type":2},{"x":1,"y":1,"type":3},)"
                             R"({"x":0,"y":0,"type":0},{"x":1,"y":0,"type":0}]})";
    // Compares both ends of the long list and prints just its beginning on failure.
    EXPECT_TRUE(field.starts_with(far) && field.ends_with(near)) << field.substr(0, 200);
}

TEST(Assetc, WritesTablesAsTheGameReadsThem) {
    // Has one column for each way of writing a value. `needs` refers to the table itself, so the
    // ids 1 and 2 in the second row are valid.
    const std::string columns =
        R"x("id": "id", "needs": "list (ref tools : int) = []", "opens": "colons int = 0",
        "isSold": "flag", "isFish": "flag01 = false", "text": "text = -")x";
    // The first row gives only what has no default. The second one gives everything, in another
    // order than the columns and with a line break and quotes in its text.
    const std::string rows = R"({"id": 1, "isSold": true},
        {"id": 2, "isSold": false, "needs": [[1, 3], [2, 1]], "opens": [4, 5], "isFish": true, "text": "a\n\"b\""})";
    Assetc compiler({{"assets/tables/tools.json", table(columns, rows)}});
    compiler.run();
    ASSERT_EQ(compiler.status, 0);
    const std::string text =
        unscrambled(compiler.read("pack/master_data_enc/09439e66daab6a5fb83e857a66caade9"));  // "tools.json"
    // Every value becomes a string, in the order of the columns. Pairs are joined with colons and
    // the list with commas, so [[1, 3], [2, 1]] turns into 1:3,2:1. A `flag` is true or false and
    // a `flag01` is 1 or 0. The first row shows the defaults, with an empty list as an empty
    // string.
    EXPECT_EQ(text, R"([
{"id":"1","needs":"","opens":"0","isSold":"true","isFish":"0","text":"-"},
{"id":"2","needs":"1:3,2:1","opens":"4:5","isSold":"false","isFish":"1","text":"a\n\"b\""}
]
)");
}

TEST(Assetc, CheckoutsWhosePictureReadsOtherFilesDoNotRemakeItInTurns) {
    // The twig exists from the beginning, but the tree depends on it only while the leaf contains
    // it.
    Assetc compiler({{"assets/pictures/all.txt", "tree 9x9 :leaf"}, {"assets/parts/twig.svg", square}});
    // Changes the leaf as if another checkout were compiled, and packs into that checkout's
    // folder. The cache is common to both.
    const auto runWithLeaf = [&](const std::string& content, const std::string& pack) {
        compiler.write("assets/parts/leaf.svg", R"(<svg viewBox="0 0 9 9">)" + content + "</svg>");
        return compiler.run("", pack);
    };
    const std::string alone = R"(<circle r="4"/>)";
    const std::string withTwig = R"(<part name="twig"/>)";
    EXPECT_NE(runWithLeaf(alone, "pack").find("1 rebuilt"), std::string::npos);
    EXPECT_NE(runWithLeaf(withTwig, "second").find("1 rebuilt"), std::string::npos);
    // Going back to earlier contents must find the earlier picture in the cache. Empty output
    // means that nothing was made, although the run in between read a different set of files for
    // the same picture.
    EXPECT_EQ(runWithLeaf(alone, "pack"), "");
    EXPECT_EQ(runWithLeaf(withTwig, "second"), "");
    // Shows that the two leaves really give different pictures. Otherwise a wrong hit in the cache
    // would go unnoticed.
    EXPECT_NE(compiler.read("second/images/tree.png"), compiler.read("pack/images/tree.png"));
}

TEST(Assetc, MakesOnlyWhatChangedAndSharesTheRest) {
    Assetc compiler({{"assets/parts/leaf.svg", R"(<svg viewBox="0 0 9 9"><circle r="4"/></svg>)"},
                     {"assets/pictures/all.txt", "tree 9x9 :leaf\ncherry 9x9 🍒"}});
    EXPECT_NE(compiler.run().find("2 files, 2 rebuilt"), std::string::npos);
    // Without a change the compiler prints nothing.
    EXPECT_EQ(compiler.run(), "");
    EXPECT_EQ(compiler.run("", "second"), "") << "another checkout takes everything from the cache";
    EXPECT_EQ(compiler.read("second/images/tree.png"), compiler.read("pack/images/tree.png"));

    // Only the tree contains the leaf, so the cherry must not be made again.
    compiler.write("assets/parts/leaf.svg", R"(<svg viewBox="0 0 9 9"><circle r="2"/></svg>)");
    EXPECT_NE(compiler.run().find("2 files, 1 rebuilt"), std::string::npos);
    // The second pack was not compiled after the change and still holds the old tree. A shared
    // file that was overwritten in place would have changed there, too.
    EXPECT_NE(compiler.read("second/images/tree.png"), compiler.read("pack/images/tree.png"));

    // Drops the cherry from the list, while its picture is still in the pack from the runs before.
    compiler.write("assets/pictures/all.txt", "tree 9x9 :leaf");
    compiler.run();
    EXPECT_EQ(compiler.read("pack/images/cherry.png"), "") << "what no list names any more leaves the pack";
}

}  // namespace
}  // namespace dov
