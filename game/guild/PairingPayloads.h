#pragma once

#include <optional>
#include <string>
#include <vector>

#include "game/guild/Events.h"

/// Parses the pairing service's answers. The answers contain texts of other players, so names and the ids of
/// friends are checked before they are stored or shown.
namespace dov::pairingPayloads {

/// The longest name, in characters. The game lets players type 8, but the service may allow more.
inline constexpr size_t longestName = 12;
/// A longer friend list is refused, because every friend gives gifts. The guild's limit is much lower.
inline constexpr size_t longestFriendList = 32;

/// Returns a name as one line of valid text, cut to `longestName`.
std::string readName(const std::string& text);
/// Parses "number:seconds". Missing fields are empty.
events::PairingId readPairingId(const std::string& text);
/// Parses "unused:code:message". The message ends at its first colon.
events::PairingError readError(const std::string& text);

/// Null unless `json` is an object with an id and a name.
std::optional<GuildUserData> readUserData(const std::string& json);
/// The friends, newest first, without duplicates and invalid ids. Null if `json` is no array or too long,
/// because an empty list would end all friendships.
std::optional<std::vector<GuildUserData>> readFriendList(const std::string& json);

}  // namespace dov::pairingPayloads
