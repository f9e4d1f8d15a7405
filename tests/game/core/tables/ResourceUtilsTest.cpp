/*
 * Checks the path from a scrambled file in the pack to typed records. A table is stored under the
 * MD5 digest of its name and scrambled with a repeating key; getMasterData turns it into rows of
 * text, and masterTable converts those rows into the members of a record. The first tests cover
 * the digest, the text conversions and the key on their own, and the MasterData fixture then
 * writes small tables to a temporary pack. Tables are kept once read, so a test that needs a file
 * read again must clear the instances first.
 */
#include "game/core/tables/ResourceUtils.h"

#include <gtest/gtest.h>

#include <filesystem>

#include "engine/base/Instance.h"
#include "engine/io/Files.h"
#include "game/core/tables/MD5.h"
#include "game/core/tables/MasterTable.h"
#include "game/core/tables/TextValues.h"
#include "tests/support/LogWatch.h"
#include "tests/support/TemporaryFolder.h"

namespace dov {
namespace {

TEST(MD5, GivesTheKnownDigests) {
    // MD5 works on blocks of 64 bytes. The text of 62 characters leaves no room for the padding in
    // its block, and the one of 80 fills more than a block.
    const std::pair<std::string, const char*> cases[] = {
        {"", "d41d8cd98f00b204e9800998ecf8427e"},
        {"abc", "900150983cd24fb0d6963f7d28e17f72"},
        {"ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789",
         "d174ab98d277d9f5a5611c2c9f419d9f"},
        {"12345678901234567890123456789012345678901234567890123456789012345678901234567890",
         "57edf4a22be3c955ac49da2e2107b67a"}};
    for (const auto& [text, digest] : cases) EXPECT_EQ(md5(text), digest) << text;
    // Text fed one letter at a time must give the same digest as the whole text at once.
    MD5 pieces;
    for (const char letter : std::string("abc")) pieces.update({letter});
    EXPECT_EQ(pieces.hexdigest(), "");
    pieces.finalize();
    EXPECT_EQ(pieces.hexdigest(), md5("abc"));
}

TEST(TextValues, ReadNumbersAndListsWithoutFailing) {
    // Reading stops at the first character that does not fit, text without a leading number gives
    // 0, and values beyond the range of int are clamped to its ends.
    const std::pair<const char*, int> numbers[] = {{"12", 12},
                                                   {" -3 kg", -3},
                                                   {"+4", 4},
                                                   {"", 0},
                                                   {"x1", 0},
                                                   {"99999999999", 2147483647},
                                                   {"-99999999999", -2147483647 - 1}};
    for (const auto& [text, number] : numbers) EXPECT_EQ(toInt(text), number) << text;
    EXPECT_EQ(toNumber("0.25x"), 0.25);
    // Case matters: "false" means no, but "False" counts as yes.
    for (const char* yes : {"1", "true", "", "False"}) EXPECT_TRUE(toFlag(yes)) << yes;
    for (const char* no : {"0", "false"}) EXPECT_FALSE(toFlag(no)) << no;
    // Colons and commas both separate. The gap between the two commas and the "x" each give a 0,
    // so later entries keep their positions.
    EXPECT_EQ(toInts("101:102,,x"), (std::vector<int>{101, 102, 0, 0}));
    EXPECT_EQ(toInts(""), std::vector<int>());
}

TEST(ResourceUtils, ScramblesWithARepeatingKey) {
    // Zero bytes reveal the key itself. The fourth byte meets "a" again, and 0x61 xor 0x01 is
    // 0x60, the backtick. The length 4 is needed because a C string would end at the first zero.
    EXPECT_EQ(xorDecode(std::string("\0\0\0\x01", 4), "abc"), "abc`");
    EXPECT_EQ(xorDecode("", "abc"), "");
}

TEST(ResourceUtils, FindsStagesUnderTheNamesOfThePack) {
    files::setPack(std::getenv("DOVRELIN_PACK"));
    EXPECT_TRUE(ResourceUtils::getStageJson("meadow.json").starts_with("{"));
    EXPECT_EQ(ResourceUtils::getStageJson("no such stage"), "");
    files::setPack("");
}

struct Tool {
    int id = 0;
    float weight = 0;
    bool isNew = false;
    std::string note = "none";
    std::vector<std::pair<int, int>> parts;

    // Ties each column to a member. A column named with optional may be absent, and the member
    // then keeps its default.
    void read(MasterColumns& columns) {
        columns("id", id)("weight", weight)("is_new", isNew)("parts", parts).optional("note", note);
    }
};

struct MasterData : testing::Test {
    MasterData() {
        files::setPack(folder.path);
        std::filesystem::create_directories(folder.path + "master_data_enc");
    }
    ~MasterData() override {
        // Drops the tables that were read, so the next test does not get them from memory.
        instances::clear();
        files::setPack("");
    }
    void put(const std::string& name, const std::string& text) {
        const std::string path = folder.path + "master_data_enc/" + md5(name);
        // decryptoData takes a path, so the plain text must be on disk before its scrambled form
        // can replace it.
        files::write(path, text);
        files::write(path, ResourceUtils::decryptoData(path));  // the function also encrypts
    }
    TemporaryFolder folder;
};

TEST_F(MasterData, KeepsEveryValueAsText) {
    put("tools.json",
        R"([{"id":"3","n":7,"half":0.5,"big":4294967296,"yes":true,"none":null,"list":[1]}, {}])");
    const auto& rows = ResourceUtils::getMasterData("tools.json");
    ASSERT_EQ(rows.size(), 2u);
    // Nulls and lists become the words "null" and "array", and a number too large for 32 bits
    // keeps its digits.
    const std::map<std::string, std::string> expected = {
        {"id", "3"},     {"n", "7"},       {"half", "0.5"},  {"big", "4294967296"},
        {"yes", "true"}, {"none", "null"}, {"list", "array"}};
    EXPECT_EQ(rows[0].columns, expected);
    put("tools.json", "[]");
    // The file now holds an empty list, but the rows read earlier are returned, at the same
    // address.
    EXPECT_EQ(&ResourceUtils::getMasterData("tools.json"), &rows) << "read once and shared";
    EXPECT_EQ(rows.size(), 2u);
}

TEST_F(MasterData, GivesRecordsWithTypedMembers) {
    // JSON decoding turns the two backslashes in the note into one, and the record then reads that
    // backslash and the "n" as a line break.
    put("tools.json", R"([{"id":"2","weight":"1.5","is_new":"0","parts":"5:2,6"},
                          {"id":"3","weight":"0","is_new":"1","parts":"","note":"x\\ny"}])");
    const auto& tools = masterTable<Tool>("tools.json");
    ASSERT_EQ(tools.size(), 2u);
    EXPECT_EQ(tools[0].id, 2);
    EXPECT_EQ(tools[0].weight, 1.5f);
    EXPECT_FALSE(tools[0].isNew);
    EXPECT_EQ(tools[0].note, "none");
    // The part "6" has no second number, which becomes 0.
    EXPECT_EQ(tools[0].parts, (std::vector<std::pair<int, int>>{{5, 2}, {6, 0}}));
    EXPECT_EQ(tools[1].note, "x\ny");
    EXPECT_TRUE(tools[1].parts.empty());
}

TEST_F(MasterData, NamesTheFaultOfATable) {
    for (const char* text : {"", "{}", "[1]", "[{]"}) {
        EXPECT_THROW(ResourceUtils::parseJson(text), std::runtime_error) << text;
        // Without this, the second round would get the table kept from the first. The log is
        // emptied too, so that the count below covers one round.
        instances::clear();
        tests::takeErrors();
        put("broken.json", text);
        EXPECT_TRUE(ResourceUtils::getMasterData("broken.json").empty());
        const std::vector<std::string> errors = tests::takeErrors();
        ASSERT_EQ(errors.size(), 1u);
        EXPECT_NE(errors[0].find("broken.json"), std::string::npos);
    }
    // The second row lacks "weight". Both records are still returned, and the message counts rows
    // from 1.
    put("tools.json",
        R"([{"id":"2","weight":"1","is_new":"0","parts":""},{"id":"3","is_new":"0","parts":""}])");
    EXPECT_EQ(masterTable<Tool>("tools.json").size(), 2u);
    EXPECT_EQ(tests::takeErrors(), std::vector<std::string>{"tools.json, row 2: there is no column weight"});
}

}  // namespace
}  // namespace dov
