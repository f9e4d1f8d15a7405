#pragma once

#include <string>

/// The addresses of the game's servers, without a path, and of its page in the store. Whoever starts the game sets them; until then they
/// lead nowhere, and the game bears that like a missing network.
namespace dov::hosts {

/// What the operators change without a new release: "/dovrelin/statics/…".
inline std::string statics = "https://statics.invalid";
/// The time.
inline std::string api = "https://api.invalid";
/// Where players update and review the game.
inline std::string store = "https://store.invalid/dovrelin";

}  // namespace dov::hosts
