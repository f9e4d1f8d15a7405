/*
 * Parses property list text into nested values and checks them through lookups by key and by
 * position. One document gathers the value kinds, entities, spaces and empty elements that must be
 * read. A table of malformed inputs must each give the empty value instead of a partial tree.
 * Written output is checked by reading it back and writing it again.
 */
#include "engine/io/PropertyList.h"

#include <gtest/gtest.h>

namespace dov {
namespace {

TEST(PropertyList, ReadsWhatSheetsAndParticleFilesHold) {
    const Property file = propertyList::parse(R"(<?xml version="1.0" encoding="UTF-8"?>
        <!DOCTYPE plist PUBLIC "-//X//DTD PLIST 1.0//EN" "x.dtd">
        <plist version="1.0"><!-- made by a tool --><dict>
          <key>frames</key><dict><key>a &amp; b.png</key><dict>
            <key>frame</key><string>{{2,2},{60,40}}</string><key>rotated</key><false/></dict></dict>
          <key>angle</key><real> -90.5 </real><key>max</key><integer>300</integer>
          <key>far</key><integer>99999999999</integer>
          <key>list</key><array><string>&#x3042;</string><string/><true /><dict/><string> &#7;</string></array>
        </dict></plist>)");
    EXPECT_EQ(file["frames"]["a & b.png"]["frame"].text(), "{{2,2},{60,40}}");
    // The fallback is true, so a false answer proves that the element was read and not merely
    // missing.
    EXPECT_FALSE(file["frames"]["a & b.png"]["rotated"].flag(true));
    EXPECT_EQ(file["angle"].number(), -90.5);
    EXPECT_EQ(file["max"].number(), 300);
    // This number does not fit into 32 bits, so it must not be cut down on the way.
    EXPECT_EQ(file["far"].number(), 99999999999.0);
    ASSERT_EQ(file["list"].list().size(), 5u);
    EXPECT_EQ(file["list"].list()[0].text(), "あ");
    EXPECT_TRUE(file["list"].list()[2].flag());
    // Spaces inside a string are kept, unlike those around the real number above.
    EXPECT_EQ(file["list"].list()[4].text(), " \a");
    // Looking up a missing key gives an empty value that can itself be looked up, so chains need
    // no check at each level.
    EXPECT_EQ(file["no"]["such"].text("fallback"), "fallback");
    EXPECT_EQ(propertyList::write(propertyList::parse(propertyList::write(file))), propertyList::write(file));
}

TEST(PropertyList, AnswersNothingForAnythingElse) {
    // The depth matters more than the missing end tags: a parser that recurses without a limit
    // would exhaust the stack here instead of returning.
    std::string deep = "<plist>";
    for (int i = 0; i < 100000; ++i) deep += "<array>";
    // The length of 16 given with the NUL case counts its final zero byte, which a plain literal
    // would lose.
    const std::string cases[] = {"",
                                 "hello",
                                 "<",
                                 "<plist>",
                                 "<plist><dict>",
                                 "<plist><dict><key>a</key></dict></plist>",
                                 "<plist><dict><string>a</string></dict></plist>",
                                 "<plist><integer>12x</integer></plist>",
                                 "<plist><integer></integer></plist>",
                                 "<plist><string>a</integer></plist>",
                                 "<plist><![CDATA[",
                                 "<html><body/></html>",
                                 std::string("<plist><string>\0", 16),
                                 deep};
    for (const std::string& text : cases)
        EXPECT_TRUE(std::holds_alternative<std::monostate>(propertyList::parse(text).value))
            << text.substr(0, 80);
}

}  // namespace
}  // namespace dov
