/*
 * Finds fonts by name and keeps them for reuse. `get` has `load` create a font at the first
 * request, with the path from `find`; a name without a font gets the shared one from `second`. The
 * cache holds its own reference to a font, which `clear` counts on to tell what is still in use.
 */
#include "engine/text/Fonts.h"

#include <sstream>
#include <unordered_map>

#include "engine/base/Log.h"
#include "engine/base/Utf8.h"
#include "engine/io/Files.h"
#include "engine/text/BitmapFont.h"
#include "engine/text/GlyphPages.h"
#include "engine/text/OutlineFont.h"
#include "engine/text/Typesetter.h"

namespace dov::fonts {
namespace {

struct FontCache {
    std::unordered_map<std::string, ref<Font>> fonts;  // null if there is no such file
    std::string secondFile = "fonts/signs.ttf";
    ref<Font> second;
};
FontCache& cache() {
    static FontCache& all = *new FontCache();  // never destroyed, like the glyph pages
    return all;
}

ref<Font> load(const std::string& name) {
    const std::string path = find(name);
    const bool isFile = name.find('.') != name.npos;
    if (path.empty()) {
        if (isFile) log::errorOnce("Font is missing: " + name);
        return nullptr;
    }
    // The name is passed rather than the path because `init` derives the picture's folder from it.
    if (name.ends_with(".fnt")) return BitmapFont::create(name, files::read(path));
    return OutlineFont::create(path);
}

}  // namespace

std::string find(const std::string& name) {
    std::istringstream names(files::read("fonts/names.txt"));
    // Pairs of words, so neither part can contain a space; the first match wins.
    for (std::string asked, file; names >> asked >> file;)
        if (asked == name) return files::find(file);
    return files::find(name);
}

ref<Font> get(const std::string& name) {
    const auto [entry, isNew] = cache().fonts.try_emplace(name);
    // A failed load stays as null, so the file is not searched again until `clear`. The substitute
    // is not stored here, so `setSecond` also affects these names.
    if (isNew) entry->second = load(name);
    return entry->second ? entry->second : second();
}

const ref<Font>& second() {
    ref<Font>& font = cache().second;
    if (!font) font = load(cache().secondFile);
    if (!font) font = OutlineFont::create("");
    return font;
}

void setSecond(const std::string& file) {
    cache().secondFile = file;
    cache().second = nullptr;
}

bool covers(const std::string& font, const std::string& text) {
    const ref<Font> asked = get(font);
    for (const char32_t c : utf8::decode(text)) {
        if (!typesetter::isInvisible(c) && !asked->has(c)) return false;
    }
    return true;
}

void setPixelScale(float scale) { glyphPages::setPixelScale(scale); }

void clear() {
    // A count of 1 means that only the cache holds the font. Nulls go too, so a missing file is
    // looked up again.
    const auto isUnused = [](const ref<Font>& font) { return !font || font->referenceCount() == 1; };
    std::erase_if(cache().fonts, [&](const auto& entry) { return isUnused(entry.second); });
    if (isUnused(cache().second)) cache().second = nullptr;
    glyphPages::clear();
}

}  // namespace dov::fonts
