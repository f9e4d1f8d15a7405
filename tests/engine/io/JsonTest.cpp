/*
 * Checks JSON in both directions: parse() turns text into a tree of Property values, and write()
 * and writeTexts() turn values into compact text. Bad input gives an empty Property, not a partial
 * one.
 */
#include "engine/io/Json.h"

#include <gtest/gtest.h>

#include <cmath>

namespace dov {
namespace {

TEST(Json, ReadsEveryKindOfValue) {
    const Property file =
        json::parse(R"({"shadow": {"w": 110.5, "on": true}, "names": ["犬", "\u3042", null], "none": null})");
    EXPECT_EQ(file["shadow"]["w"].number(), 110.5);
    EXPECT_TRUE(file["shadow"]["on"].flag());
    ASSERT_EQ(file["names"].list().size(), 3u);
    EXPECT_EQ(file["names"].list()[0].text(), "犬");
    EXPECT_EQ(file["names"].list()[1].text(), "あ");
    // A null has no number, so the caller's fallback comes back.
    EXPECT_EQ(file["none"].number(7), 7);
}

// Index 0 is the empty kind. One bad value spoils the whole document, such as 1e999, which is
// beyond a double. The 100000 open levels must be refused without exhausting the stack.
TEST(Json, AnswersNothingForAnythingElse) {
    std::string nestedObjects;
    for (int i = 0; i < 100000; ++i) nestedObjects += "{\"a\":";
    const std::string cases[] = {
        "",      "<html>login</html>", "{\"a\": 1", "{\"a\": 1e999}", std::string(100000, '['), nestedObjects,
        "{a: 1}"};
    for (const std::string& text : cases)
        EXPECT_EQ(json::parse(text).value.index(), 0u) << text.substr(0, 40);
}

TEST(Json, WritesEveryKindOfValueWithoutWhiteSpace) {
    const Property::List list{{true}, {-7}, {0.5}, {1768435200.0}, {}, {std::nan("")}};
    const Property::Map object{{"text", {std::string("a/b")}}, {"list", {list}}};
    // Members come out sorted by key, not in the order given above. Whole numbers carry no
    // fraction or exponent, and NaN becomes null because JSON has no sign for it.
    EXPECT_EQ(json::write({object}), R"({"list":[true,-7,0.5,1768435200,null,null],"text":"a\/b"})");
}

TEST(Json, NoTextBreaksOutOfItsMember) {
    // Unescaped, this text would close its own string and add a second "key" member. The final
    // zero is appended as a character, since a literal would end there.
    const std::string hostile = std::string("\",\"key\":\"\\\n犬🍲\x01") + '\0';
    const std::string written = json::writeTexts({{"value", hostile}, {"key", ""}});
    EXPECT_EQ(written, R"({"value":"\",\"key\":\"\\\n犬🍲\u0001\u0000","key":""})");
    EXPECT_EQ(json::parse(written)["value"].text(), hostile);
}

}  // namespace
}  // namespace dov
