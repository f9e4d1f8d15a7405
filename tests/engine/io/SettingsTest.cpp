/*
 * Stores settings in a temporary folder and reads them back through a second object or a fresh
 * load. The tests follow values from memory to settings.xml and back, including conversions
 * between types on reading. They also cover a file that cannot be parsed and a folder that cannot
 * be written, where values in memory and on disk part ways.
 */
#include "engine/io/Settings.h"

#include <gtest/gtest.h>

#include "engine/io/Files.h"
#include "tests/support/LogWatch.h"
#include "tests/support/TemporaryFolder.h"

namespace dov {
namespace {

// The folder is declared first, so it exists before the settings are built and is destroyed after
// them.
struct SettingsFile : testing::Test {
    TemporaryFolder folder;
    Settings kept;
};

TEST_F(SettingsFile, ReadsBackEachTypeAsItWas) {
    kept.set("flag", false);
    // The smallest int is written as a subtraction because 2147483648 does not fit into an int.
    kept.set("whole", -2147483647 - 1);
    kept.set("real", 3.0);
    // A third has no exact decimal form, so enough digits must be written for the same double to
    // come back.
    kept.set("third", 1.0 / 3);
    kept.set("text", "<a & \"b\">\r\n\x01 日本語 ");
    kept.set("empty", "");
    ASSERT_TRUE(kept.flush());
    Settings next;
    next.load();
    EXPECT_EQ(next.all(), kept.all());
    next.remove("flag");
    ASSERT_TRUE(next.flush());
    // The key is still in this object's memory, so its absence afterwards shows that loading
    // replaces the old values and does not merge into them.
    kept.load();
    EXPECT_FALSE(kept.has("flag"));
    EXPECT_TRUE(kept.getBool("flag", true));
}

TEST_F(SettingsFile, ConvertsBetweenNumbersAndFlags) {
    kept.set("flag", true);
    kept.set("one", 1);
    kept.set("huge", 1e30);
    kept.set("text", "7");
    EXPECT_EQ(kept.getInt("flag"), 1);
    EXPECT_TRUE(kept.getBool("one"));
    // A number beyond the range of int is held at the largest int.
    EXPECT_EQ(kept.getInt("huge"), 2147483647);
    // Text is not converted even if it looks like a number, so the fallback of 5 wins over "7".
    EXPECT_EQ(kept.getInt("text", 5), 5);
    EXPECT_EQ(kept.getText("one", "none"), "none");
}

TEST_F(SettingsFile, SetsABrokenFileAsideAndSaysSo) {
    kept.load();
    EXPECT_TRUE(tests::takeErrors().empty()) << "a first start has no file";
    const std::string path = folder.path + "settings.xml";
    ASSERT_TRUE(files::write(path, "<plist><dict><key>coins</key><integer>12"));
    kept.load();
    EXPECT_EQ(tests::takeErrors().size(), 1u);
    EXPECT_TRUE(kept.all().empty());
    EXPECT_FALSE(files::exists(path));
    EXPECT_TRUE(files::exists(path + ".broken"));
}

TEST_F(SettingsFile, KeepsItsValuesWhenTheFileCannotBeWritten) {
    kept.set("key", 1);
    files::setWritableFolder(folder.path + "gone");
    tests::expectError("The settings could not be written");
    EXPECT_FALSE(kept.flush());
    EXPECT_EQ(kept.getInt("key"), 1);
    files::setWritableFolder(folder.path);
    // The failed flush must leave the values marked as unsaved, or this one would have nothing to
    // write.
    EXPECT_TRUE(kept.flush()) << "the next flush tries again";
    EXPECT_TRUE(files::exists(folder.path + "settings.xml"));
}

}  // namespace
}  // namespace dov
