#pragma once

#include <string>

/// The addresses of the game's servers, without a path. Whoever starts the game sets them; until then they
/// lead nowhere, and the game bears that like a missing network.
namespace dov::hosts {

/// What the operators change without a new release: "/dovrelin/statics/…".
inline std::string statics = "https://statics.invalid";
/// The time.
inline std::string api = "https://api.invalid";

}  // namespace dov::hosts
