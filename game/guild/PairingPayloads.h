#pragma once

#include <optional>
#include <string>
#include <vector>

#include "game/guild/Events.h"

/// Parses the pairing service's answers. Other players wrote much of them, so any input is safe, and the
/// results can be stored and shown.
namespace dov::pairingPayloads {

/// In characters. The game lets players type 8; this leaves room for what the service may allow.
inline constexpr size_t longestName = 12;
/// Far above the guild's limit. A longer list is refused, because every friend gives gifts.
inline constexpr size_t longestFriendList = 32;

/// One line of well-formed text, cut to `longestName`.
std::string readName(const std::string& text);
/// "number:seconds". Missing fields are empty.
events::PairingId readPairingId(const std::string& text);
/// "unused:code:message". The message ends at its first colon.
events::PairingError readError(const std::string& text);

/// Null unless it is an object with an id and a name.
std::optional<GuildUserData> readUserData(const std::string& json);
/// Newest first, without duplicates and invalid ids. Null unless it is an array, because an empty list would
/// end all friendships.
std::optional<std::vector<GuildUserData>> readFriendList(const std::string& json);

}  // namespace dov::pairingPayloads
