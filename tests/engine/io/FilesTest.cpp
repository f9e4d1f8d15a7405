/*
 * Checks where files are looked up and how they are written, renamed and removed, all inside a
 * temporary folder. find() tries the search paths in order and then the pack, and read() uses the
 * same lookup. The paths and the pack are global, so they are reset after each test.
 */
#include "engine/io/Files.h"

#include <gtest/gtest.h>

#include <filesystem>

#include "tests/support/TemporaryFolder.h"

namespace dov {
namespace {

struct Files : testing::Test {
    void TearDown() override {
        files::setSearchPaths({});
        files::setPack("");
    }
    void put(const std::string& name, const std::string& bytes) {
        // files::write() fails when the folder does not exist, so it is created first.
        std::filesystem::create_directories(std::filesystem::path(folder.path + name).parent_path());
        ASSERT_TRUE(files::write(folder.path + name, bytes));
    }
    TemporaryFolder folder;
};

TEST_F(Files, LooksAlongThePathsAndThenInThePack) {
    put("pack/everywhere", "pack");
    put("pack/json/everywhere", "json");
    put("saved/everywhere", "saved");
    put("pack/json/only-json", "json");
    // The pack is given relative to the working directory and without a final slash; find() must
    // still return a full path.
    files::setPack(std::filesystem::relative(folder.path + "pack"));
    EXPECT_EQ(files::read(files::find("everywhere")), "pack") << "a path returned by find can be read";
    // The first path is absolute, while "json" is meant inside the pack. "only-json" is not among
    // the saved files, so the second path supplies it.
    files::setSearchPaths({folder.path + "saved/", "json"});
    EXPECT_EQ(files::read("everywhere"), "saved") << "a downloaded file goes before a packaged one";
    EXPECT_EQ(files::read("only-json"), "json");
    EXPECT_EQ(files::find("json/only-json"), folder.path + "pack/json/only-json");
    EXPECT_EQ(files::read(folder.path + "saved/everywhere"), "saved");
    // "json" exists, but as a folder, and does not count as a file.
    for (const char* missing : {"", "json", "nowhere", "/nowhere"}) {
        EXPECT_EQ(files::find(missing), "") << missing;
        EXPECT_EQ(files::read(missing), "") << missing;
    }
}

TEST_F(Files, AFailedWriteLeavesTheOldFile) {
    // A zero, a line break of two characters and a byte above 127 would show any treatment of the
    // content as text. The length keeps the zero from ending it.
    const std::string bytes("a\0\r\n\xff", 5);
    put("file", bytes);
    EXPECT_EQ(files::read(folder.path + "file"), bytes);
    // A folder in place of the temporary file makes the write fail.
    std::filesystem::create_directories(folder.path + "file.part/x");
    EXPECT_FALSE(files::write(folder.path + "file", "new"));
    EXPECT_EQ(files::read(folder.path + "file"), bytes);
    EXPECT_FALSE(files::write(folder.path + "no-such-folder/file", "new"));
}

TEST_F(Files, RemovesAndRenames) {
    put("old", "old");
    put("new", "new");
    // Renaming replaces a file that already has the new name. The second attempt below fails
    // because its source is gone.
    EXPECT_TRUE(files::rename(folder.path + "new", folder.path + "old"));
    EXPECT_EQ(files::read(folder.path + "old"), "new");
    EXPECT_FALSE(files::rename(folder.path + "new", folder.path + "old"));
    EXPECT_TRUE(files::remove(folder.path + "old"));
    EXPECT_FALSE(files::exists(folder.path + "old"));
    // Removing what is not there counts as success, since the result is the same.
    EXPECT_TRUE(files::remove(folder.path + "old"));
}

}  // namespace
}  // namespace dov
