#pragma once

#include <string>

/// Where the game sends its players. The operators' values are set by whoever starts the game.
namespace dov::addresses {

inline std::string storePage = "market://details?id=jp.velmora.dovrelin&hl=ja";
inline std::string officialAccount = "https://social.invalid/dovrelin";
inline std::string support = "support@dovrelin.invalid";

}  // namespace dov::addresses
