#include "engine/io/Json.h"

#include <gtest/gtest.h>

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
    EXPECT_EQ(file["none"].number(7), 7);
}

TEST(Json, AnswersNothingForAnythingElse) {
    const std::string cases[] = {
        "", "<html>login</html>", "{\"a\": 1", "{\"a\": 1e999}", std::string(100000, '['), "{a: 1}"};
    for (const std::string& text : cases)
        EXPECT_EQ(json::parse(text).value.index(), 0u) << text.substr(0, 40);
}

}  // namespace
}  // namespace dov
