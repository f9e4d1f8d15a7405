#pragma once

#include <string>

/// The addresses that the game knows. Whoever starts the game sets them; until then they lead nowhere, and
/// the game treats that like a missing network.
namespace dov::hosts {

// Servers, without a path

/// What the operators change without a new release: "/dovrelin/statics/…".
inline std::string statics = "https://statics.invalid";
/// The time server; a setting of the build.
extern std::string api;
/// The rooms of pair hunts. Without an address there are none.
inline std::string pairHunt;

// Where the game sends its players

/// To update and review the game.
inline std::string store = "https://store.invalid/dovrelin";
inline std::string officialAccount = "https://social.invalid/dovrelin";
/// The support's mail address.
inline std::string support = "support@mail.invalid";

}  // namespace dov::hosts
