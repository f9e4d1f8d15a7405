/*
 * Turns the pairing service's answers into records and events, and limits what other players'
 * texts can contain. Short answers are split at colons by `field`; the others are JSON, whose
 * members are converted one by one. An unusable answer gives null, while a bad entry in a friend
 * list is merely skipped.
 */
#include "game/guild/PairingPayloads.h"

#include <algorithm>
#include <limits>

#include "engine/base/Utf8.h"
#include "engine/io/Json.h"
#include "game/core/tables/TextValues.h"

namespace dov::pairingPayloads {
namespace {

constexpr size_t longestId = 128;

// Covers the control characters around ASCII and the Unicode line and paragraph separators, which
// would break a name into several lines.
bool isControl(char32_t c) { return c < 0x20 || (c >= 0x7f && c < 0xa0) || c == 0x2028 || c == 0x2029; }

/// Returns the field with this index. Fields are separated by colons.
std::string field(std::string_view text, int index) {
    // For "12345:300", index 0 gives "12345", index 1 gives "300", and index 2 finds no further
    // colon and gives an empty string.
    for (; index > 0; --index) {
        const size_t colon = text.find(':');
        if (colon == std::string_view::npos) return {};
        text.remove_prefix(colon + 1);
    }
    return std::string(text.substr(0, text.find(':')));
}

/// Rounds a JSON number toward zero. Returns 0 if it is no number or too large.
template <class Whole>
Whole wholeNumber(const Property& member) {
    // Converting a double outside the type's range is undefined, so the range is tested first. The
    // limit itself is excluded, because the largest int64_t rounds up to 2^63 as a double and no
    // longer fits. NaN fails both comparisons and gives 0.
    const double* const number = std::get_if<double>(&member.value);
    constexpr auto limit = static_cast<double>(std::numeric_limits<Whole>::max());
    return number && *number > -limit && *number < limit ? static_cast<Whole>(*number) : 0;
}

// Accepts the id as a string or as a number: "501" and 501 both give 501.
int foodId(const Property& member) {
    const std::string* const digits = std::get_if<std::string>(&member.value);
    return digits ? toInt(*digits) : wholeNumber<int>(member);
}

// The reserved ids are refused because a friend with one of them would overwrite the player's own
// row or the built-in friend's. The rest must be printable ASCII without spaces.
bool isFriendId(const std::string& id) {
    return !id.empty() && id.size() <= longestId && id != GuildUserData::selfId &&
           id != GuildUserData::cpuId && std::ranges::all_of(id, [](char c) { return c > ' ' && c <= '~'; });
}

}  // namespace

// Cutting the decoded characters instead of bytes can't split one in the middle. Control
// characters go first, so they don't use up the twelve places.
std::string readName(const std::string& text) {
    std::u32string characters = utf8::decode(text);
    std::erase_if(characters, isControl);
    return utf8::encode(characters.substr(0, longestName));
}

events::PairingId readPairingId(const std::string& text) { return {field(text, 0), field(text, 1)}; }

events::PairingError readError(const std::string& text) { return {field(text, 1), field(text, 2)}; }

std::optional<GuildUserData> readUserData(const std::string& json) {
    const Property user = json::parse(json);
    GuildUserData record(user["userId"].text(), readName(user["name"].text()), foodId(user["itemId1"]),
                         foodId(user["itemId2"]));
    if (record.getUserId().empty() || record.getName().empty()) return std::nullopt;
    return record;
}

std::optional<std::vector<GuildUserData>> readFriendList(const std::string& json) {
    const Property list = json::parse(json);
    if (!std::holds_alternative<Property::List>(list.value) || list.list().size() > longestFriendList)
        return std::nullopt;
    std::vector<GuildUserData> friends;
    for (const Property& user : list.list()) {
        const std::string id = user["userId"].text();
        // Skips a bad or repeated id and keeps the other friends; of duplicates, the first wins.
        if (!isFriendId(id) || std::ranges::count(friends, id, &GuildUserData::getUserId) > 0) continue;
        friends.emplace_back(id, readName(user["name"].text()), toInt(user["itemId1"].text()),
                             toInt(user["itemId2"].text()), wholeNumber<int64_t>(user["date"]));
    }
    // Friends with equal dates keep the service's order. Those without a usable date have 0 and
    // come after the dated ones.
    std::ranges::stable_sort(friends, std::greater(), &GuildUserData::getCreatedAt);
    return friends;
}

}  // namespace dov::pairingPayloads
