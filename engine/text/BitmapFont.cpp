#include "engine/text/BitmapFont.h"

#include <cstdlib>
#include <map>
#include <sstream>

namespace dov {
namespace {

uint64_t pairOf(char32_t first, char32_t second) {
    return uint64_t(first) << 32 | second;
}

}  // namespace

bool BitmapFont::init(const std::string& file, const std::string& list) {
    std::istringstream lines(list);
    float lineHeight = 0;
    for (std::string line; std::getline(lines, line);) {
        std::istringstream words(line);
        std::string kind;
        words >> kind;
        std::map<std::string, std::string> fields;
        for (std::string word; words >> word;) {
            const size_t split = word.find('=');
            if (split != word.npos) fields[word.substr(0, split)] = word.substr(split + 1);
        }
        const auto number = [&](const char* name) {
            return static_cast<float>(std::atoi(fields[name].c_str()));
        };
        const auto character = [&](const char* name) {
            return static_cast<char32_t>(std::atoi(fields[name].c_str()));
        };
        if (kind == "font") {
            points = std::max(1.f, number("size"));
            base = number("base");
            lineHeight = number("line");
        } else if (kind == "page") {
            page = pictures::get(file.substr(0, file.rfind('/') + 1) + fields["file"]);
        } else if (kind == "char") {
            letters[character("id")] = {{number("x"), number("y"), number("width"), number("height")},
                                        {number("dx"), number("dy")},
                                        number("advance")};
        } else if (kind == "kerning") {
            kernings[pairOf(character("first"), character("second"))] = number("amount");
        }
    }
    rise = base / points;
    step = lineHeight / points;
    return true;
}

void BitmapFont::shape(std::u32string_view text, int begin, int end, std::vector<Glyph>& glyphs) {
    for (int i = begin; i < end; ++i) {
        const auto letter = letters.find(text[i]);
        if (letter == letters.end()) continue;
        float advance = letter->second.advance;
        if (i + 1 < end) {
            const auto kerning = kernings.find(pairOf(text[i], text[i + 1]));
            if (kerning != kernings.end()) advance += kerning->second;
        }
        glyphs.push_back({this, text[i], i, advance / points, {}});
    }
}

GlyphPicture BitmapFont::picture(unsigned glyph, float size, float) {
    const Letter& letter = letters.at(glyph);
    const float scale = size / points;
    const Rect& part = letter.part;
    return {page,
            part,
            {letter.place.x * scale, (base - letter.place.y - part.height) * scale, part.width * scale,
             part.height * scale}};
}

}  // namespace dov
