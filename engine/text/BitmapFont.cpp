/*
 * Reads a glyph list and hands out its glyphs. Measures are stored as in the list, for the size
 * `points`; `shape` divides the advance by it to get a fraction, and `picture` multiplies by `size
 * / points`. A glyph's id is its character code, so `picture` accepts only ids that are in
 * `letters`.
 */
#include "engine/text/BitmapFont.h"

#include <algorithm>
#include <cstdlib>
#include <map>
#include <sstream>

#include "engine/graphics/Pictures.h"

namespace dov {

bool BitmapFont::init(const std::string& file, const std::string& list) {
    std::istringstream lines(list);
    float lineHeight = 0;
    for (std::string line; std::getline(lines, line);) {
        std::istringstream words(line);
        std::string kind;
        words >> kind;
        std::map<std::string, std::string> fields;
        for (std::string word; words >> word;) {
            // A value ends at the next space, and a number that is absent later reads as 0.
            const size_t split = word.find('=');
            if (split != word.npos) fields[word.substr(0, split)] = word.substr(split + 1);
        }
        const auto number = [&](const char* name) { return std::atoi(fields[name].c_str()); };
        const auto measure = [&](const char* name) { return static_cast<float>(number(name)); };
        if (kind == "font") {
            // At least 1, because the measures are divided by it.
            points = std::max(1.f, measure("size"));
            base = measure("base");
            lineHeight = measure("line");
        } else if (kind == "page") {
            // Without a slash, `npos + 1` wraps to 0 and the folder is empty.
            page = pictures::get(file.substr(0, file.rfind('/') + 1) + fields["file"]);
        } else if (kind == "char") {
            letters[static_cast<char32_t>(number("id"))] = {
                {measure("x"), measure("y"), measure("width"), measure("height")},
                {measure("dx"), measure("dy")},
                measure("advance")};
        }
    }
    rise = base / points;
    step = lineHeight / points;
    return true;
}

void BitmapFont::shape(std::u32string_view text, int begin, int end, std::vector<Glyph>& glyphs) {
    for (int i = begin; i < end; ++i) {
        const auto letter = letters.find(text[i]);
        if (letter != letters.end())
            glyphs.push_back({this, text[i], i, letter->second.advance / points, {}});
    }
}

GlyphPicture BitmapFont::picture(unsigned glyph, float size, float, float width) {
    const Letter& letter = letters.at(glyph);
    const float scale = size / points;
    const Rect& part = letter.part;
    // The list counts y down from the top of the line, the box up from the baseline: with base 30,
    // offset 5, height 20 and scale 0.5, the lower edge is at 2.5.
    return {page,
            part,
            {letter.place.x * scale * width, (base - letter.place.y - part.height) * scale,
             part.width * scale * width, part.height * scale}};
}

}  // namespace dov
