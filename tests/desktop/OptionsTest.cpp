/*
 * Checks how command line words become Options and which message each bad input gives. The tests
 * go through a helper that builds an argument array as main() would receive it. The last test
 * compares the list of phone settings with the Java sources, by paths relative to the working
 * directory, so it must run from the folder that holds desktop/.
 */
#include "desktop/Options.h"

#include <gtest/gtest.h>

#include <filesystem>
#include <fstream>
#include <vector>

#include "engine/io/Files.h"

namespace dov {
namespace {

// The first word goes in twice, because place 0 belongs to the program's name. The words are taken
// by value: the array points into their characters, which must be writable and outlive the call.
std::optional<Options> read(std::vector<std::string> words, std::string& problem) {
    std::vector<char*> all{words.front().data()};
    for (std::string& word : words) all.push_back(word.data());
    return Options::read(static_cast<int>(all.size()), all.data(), problem);
}

TEST(Options, TakesWhatTheHelpLists) {
    std::string problem;
    const auto options = read(
        {"--size", "480x800", "--data", "save", "--headless", "--script", "a.txt", "--seed", "7", "--clock",
         "2026-01-15 09:05", "--phone", "ads=on", "--phone", "account=a=b", "--phone", "platform=iphone"},
        problem);
    ASSERT_TRUE(options) << problem;
    EXPECT_EQ(std::pair(options->width, options->height), std::pair(480, 800));
    EXPECT_EQ(options->data, "save");
    EXPECT_EQ(options->script, "a.txt");
    EXPECT_EQ(options->seed, 7u);
    std::tm clock = options->clock.value();
    EXPECT_EQ(std::pair(clock.tm_mday, clock.tm_min), std::pair(15, 5));
    // Only the first equals sign divides name and value, so account=a=b gives "a=b". The platform
    // is left out of this map and has a field of its own.
    EXPECT_EQ(options->phone, (std::map<std::string, std::string>{{"ads", "on"}, {"account", "a=b"}}));
    EXPECT_EQ(options->platform, Platform::iphone);
}

TEST(Options, NamesWhatMakesNoSense) {
    // The bad values include some of the right shape: 0x852 has a zero width, and February 31 is a
    // date that does not exist.
    const std::pair<std::vector<std::string>, const char*> cases[] = {
        {{"--fast"}, "Unknown option --fast"},
        {{"--size", "639"}, "Invalid value for --size: 639"},
        {{"--size", "639x"}, "Invalid value for --size: 639x"},
        {{"--size", "0x852"}, "Invalid value for --size: 0x852"},
        {{"--seed", "-1"}, "Invalid value for --seed: -1"},
        {{"--clock", "2026-01-15"}, "Invalid value for --clock: 2026-01-15"},
        {{"--phone", "ads"}, "write phone settings as NAME=VALUE"},
        {{"--clock", "2026-02-31 09:00"}, "Invalid value for --clock: 2026-02-31 09:00"},
        {{"--phone", "onlin=no"}, "the phone has no setting onlin"},
        {{"--phone", "store=faling"}, "the phone's setting store must be working|failing|twice, not faling"},
        {{"--phone", "didLoadAd=soon"}, "the phone's setting didLoadAd must be SECONDS|never, not soon"},
        {{"--data"}, "--data needs a value"},
        {{"--headless"}, "--headless and --script FILE go together"},
        {{"--script", "a.txt"}, "--headless and --script FILE go together"},
    };
    for (const auto& [words, expected] : cases) {
        std::string problem;
        EXPECT_FALSE(read(words, problem));
        EXPECT_EQ(problem, expected);
    }
}

TEST(PhoneSettings, AreReadByTheJavaClasses) {
    std::string sources = "\"platform\"";  // this setting is read by Options, not by Java
    for (const auto& file : std::filesystem::recursive_directory_iterator("desktop/java"))
        if (file.is_regular_file()) sources += files::read(std::filesystem::absolute(file.path()));
    std::ifstream list("desktop/phone-settings.txt");
    int count = 0;
    for (std::string line; std::getline(list, line); ++count) {
        // Without a space, find gives npos and the whole line is the name. A comment line starting
        // with "# " gives "#".
        const std::string name = line.substr(0, line.find(' '));
        // The quotes around the name keep a setting from passing just because it is part of a
        // longer word.
        EXPECT_TRUE(name == "#" || sources.find('"' + name + '"') != std::string::npos) << name;
    }
    // A list that cannot be opened yields no lines, and the loop alone would then pass without
    // checking anything.
    EXPECT_GT(count, 0);
}

}  // namespace
}  // namespace dov
