/*
 * Checks the small text helpers: reading a strings file, shrinking labels to a given room, and
 * formatting weights and line breaks. The strings test works on a file it writes into its own
 * folder, and the table read from it is cached, so the cache is purged before and after.
 */
#include <filesystem>

#include "engine/io/Files.h"
#include "engine/text/Label.h"
#include "game/app/LangManager.h"
#include "game/app/LocalizedString.h"
#include "game/core/tables/MyStringUtils.h"
#include "game/ui/FontUtils.h"
#include "tests/support/GameTest.h"

namespace dov {
namespace {

class TextToolsTest : public GameTest {
  protected:
    // Runs after a failed test too, so strings from the test file cannot reach the next one.
    ~TextToolsTest() override { PurgeLocalizedStringCache(); }
};

TEST_F(TextToolsTest, ReadsTheStringsFileByItsRules) {
    files::setSearchPaths({folder()});
    std::filesystem::create_directories(folder() + "localized_strings");
    // The lines try one rule each: a comment is skipped, the first of two equal keys wins, an
    // empty text is kept and does not become the default, and bare text splits at its first equals
    // sign. The address gives no entry, because `//` starts a comment even within quotes.
    files::write(folder() + "localized_strings/Localized_jp",
                 "// a comment = \"no\";\n"
                 "\"greeting\" = \"こんにちは\\nわん\";\n"
                 "\"greeting\" = \"second\";\n"
                 "\"empty\" = \"\";\n"
                 "bare = text = more\n"
                 "nonsense\n"
                 "\"address\" = \"http://example\";\n");
    PurgeLocalizedStringCache();
    const std::pair<const char*, const char*> cases[] = {{"greeting", "こんにちは\nわん"},
                                                         {"empty", ""},
                                                         {"bare", "text = more"},
                                                         {"address", "default"},
                                                         {"new", "default"}};
    for (const auto& [key, text] : cases) EXPECT_EQ(LocalizedString(key, "default"), text) << key;
}

TEST_F(TextToolsTest, ShrinksTextsIntoTheirRoom) {
    const ref<Label> label = Label::create("とても長いなまえのりょうり", LangManager::getFontName(), 30);
    const float width = label->size().width;
    // A text that just fits keeps its size.
    FontUtils::shrinkWidth(label, width);
    EXPECT_EQ(label->fontSize(), 30);
    FontUtils::shrinkWidth(label, width / 2);
    EXPECT_NEAR(label->fontSize(), 15, 0.1);
    EXPECT_LE(label->size().width, width / 2 + 1);
    // The width already fits, so only the height counts: a third of it turns size 15 into 5.
    FontUtils::shrinkWidthAndHeight(label, width, label->size().height / 3);
    EXPECT_NEAR(label->fontSize(), 5, 0.1);
}

TEST(MyStringUtilsTest, WritesWeightsAndBreaks) {
    // Weights are in hundredths and keep two decimals, so 100005 becomes 1000.05 and not 1000.5.
    const std::pair<int, const char*> weights[] = {
        {0, "0.00"}, {99, "0.99"}, {1205, "12.05"}, {100005, "1000.05"}};
    for (const auto& [weight, text] : weights) EXPECT_EQ(MyStringUtils::toWeightString(weight), text);
    // Only a backslash directly before an n is replaced, together with the n. The extra backslash
    // before the second break and the one at the end stay.
    EXPECT_EQ(MyStringUtils::replaceBreakString("a\\nb\\\\nc\\"), "a\nb\\\nc\\");
    EXPECT_TRUE(MyStringUtils::isPictureName("images/ok.png"));
    EXPECT_FALSE(MyStringUtils::isPictureName("png"));
}

}  // namespace
}  // namespace dov
