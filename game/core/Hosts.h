#pragma once

#include <string>

/// The URLs that the game uses. The program that starts the game can set them; the defaults lead nowhere,
/// which the game treats like a missing network.
namespace dov::hosts {

// Servers, without a path

/// Files that the operators change without a new release, in "/dovrelin/statics/".
inline std::string statics = "https://statics.invalid";
/// The time server. Its default is set when the game is built.
extern std::string api;
/// The server for pair hunts. Without a URL there are no pair hunts.
inline std::string pairHunt;

// What the game opens in other apps

/// The game's page in the app store.
inline std::string store = "https://store.invalid/dovrelin";
inline std::string officialAccount = "https://social.invalid/dovrelin";
/// The support's mail address.
inline std::string support = "support@mail.invalid";

}  // namespace dov::hosts
