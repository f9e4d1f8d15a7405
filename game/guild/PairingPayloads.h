#pragma once

#include <optional>
#include <string>
#include <vector>

#include "game/guild/Events.h"

/// Reads what the pairing service sends. Much of it was written by other players, so any bytes are safe here,
/// and what comes out is fit to be stored and shown.
namespace dov::pairingPayloads {

/// In characters. The game lets players type 8; this leaves room for what the service may allow.
inline constexpr size_t longestName = 12;
/// Far beyond the guild's limit. Every friend pays gifts, so a longer list is not believed.
inline constexpr size_t longestFriendList = 32;

/// One line of well-formed text, cut to `longestName`.
std::string readName(const std::string& text);
/// "number:seconds". Missing fields are empty.
events::PairingId readPairingId(const std::string& text);
/// "unused:code:message". The message ends at its first colon.
events::PairingError readError(const std::string& text);

/// Nothing unless it is an object with an id and a name.
std::optional<GuildUserData> readUserData(const std::string& json);
/// Newest first, without doubles and without ids that no friend can have. Nothing unless it is an array: an
/// empty list would end all friendships.
std::optional<std::vector<GuildUserData>> readFriendList(const std::string& json);

}  // namespace dov::pairingPayloads
