#include "engine/text/Typesetter.h"

#include <gtest/gtest.h>

#include "engine/base/Utf8.h"

namespace dov {
namespace {

/// Breaks a text into lines and joins these with "|". ASCII characters are one unit wide, all others two.
std::string broken(const std::string& text, float width) {
    const std::u32string letters = utf8::decode(text);
    std::vector<float> advances;
    for (const char32_t c : letters) advances.push_back(c < 0x80 ? 1 : 2);
    std::string shown;
    const std::vector<typesetter::Line> lines = typesetter::breakLines(letters, advances, width);
    for (size_t i = 0; i < lines.size(); ++i) {
        if (i > 0) shown += "|";
        shown += utf8::encode(letters.substr(lines[i].begin, lines[i].end - lines[i].begin));
    }
    return shown;
}

TEST(TypesetterTest, BreaksLines) {
    struct {
        const char* text;
        float width;
        const char* lines;
    } const cases[] = {
        {"いのししを\nつかまえた", 0, "いのししを|つかまえた"},
        {"いのししを", 4, "いの|しし|を"},
        {"いのししを", 1, "い|の|し|し|を"},  // narrower than a character: still one on each line
        {"とれた。猪も", 6, "とれ|た。猪|も"},
        {"とれたー！やった", 6, "とれ|たー！|やった"},
        {"あれ「はい」と", 6, "あれ|「は|い」と"},
        {"もっとちょうだい", 8, "もっと|ちょうだ|い"},
        {"！！！！！", 4, "！！|！！|！"},  // no allowed break at all
        {"肉を100g食べた", 6, "肉を|100g食|べた"},
        {"肉abcdefghijk", 6, "肉|abcdef|ghijk"},
        {"Catch a wild boar", 8, "Catch a|wild|boar"},
        {"Catch  a", 5, "Catch|a"},
        {"おわり\n\n", 8, "おわり||"},
        {"", 8, ""},
    };
    for (const auto& row : cases) EXPECT_EQ(broken(row.text, row.width), row.lines) << row.text;
}

}  // namespace
}  // namespace dov
