/*
 * Looks up texts in a strings file that is read and parsed on the first lookup and then kept in a
 * map. Each line goes through `readLine`, which cuts out key and text and adds them to the map.
 * Purging empties the map, and an empty map is what makes the next lookup read the file again.
 */
#include "game/app/LocalizedString.h"

#include <map>
#include <string_view>

#include "engine/io/Files.h"
#include "game/core/tables/MyStringUtils.h"

namespace dov {
namespace {

constexpr const char* stringsFile = "localized_strings/Localized_jp";

using Texts = std::map<std::string, std::string>;

Texts& cache() {
    static Texts texts;
    return texts;
}

std::string_view trimmed(std::string_view text, std::string_view blanks) {
    const size_t first = text.find_first_not_of(blanks);
    // Text made only of blanks must return here, because `substr` throws when it starts at `npos`.
    if (first == std::string_view::npos) return {};
    return text.substr(first, text.find_last_not_of(blanks) - first + 1);
}

std::string_view withoutEnd(std::string_view text, char end) {
    while (!text.empty() && text.back() == end) text.remove_suffix(1);
    return text;
}

std::string_view withoutStart(std::string_view text, char start) {
    while (!text.empty() && text.front() == start) text.remove_prefix(1);
    return text;
}

/// Parses a line of the form `"key" = "text";`. Comments and other lines are ignored.
void readLine(std::string_view line, Texts& texts) {
    const size_t equals = line.find('=');
    const bool isComment = line.find("/*") != line.npos || line.find("//") != line.npos;
    if (isComment || equals == line.npos) return;
    // The character before the equals sign is always a space.
    const std::string_view key = trimmed(line.substr(0, equals > 0 ? equals - 1 : 0), " \t");
    // Quotes and semicolon come off from the outside in: `"Yes";` becomes `Yes";` here, then
    // `Yes"` and `Yes` below.
    const std::string_view text = withoutStart(trimmed(line.substr(equals + 1), " \t"), '"');
    // `emplace` keeps an existing entry, so the first line wins when a key occurs twice.
    texts.emplace(trimmed(key, "\""),
                  MyStringUtils::replaceBreakString(std::string(withoutEnd(withoutEnd(text, ';'), '"'))));
}

}  // namespace

std::string LocalizedString(const std::string& key, const std::string& defaultText) {
    Texts& texts = cache();
    if (texts.empty()) {
        const std::string file = files::read(stringsFile);
        for (size_t at = 0; at < file.size();) {
            // A last line without a line break makes `find` return `npos`; the minimum then ends
            // it at the end of the file.
            const size_t end = std::min(file.find('\n', at), file.size());
            readLine(std::string_view(file).substr(at, end - at), texts);
            at = end + 1;
        }
    }
    const auto found = texts.find(key);
    return found == texts.end() ? defaultText : found->second;
}

void PurgeLocalizedStringCache() { cache().clear(); }

}  // namespace dov
