#pragma once

#include <string>

/// Players who have come some way already, for scripts, tests and `./play --player`. Each is a small file in
/// tests/play/players, whose README tells what its lines can say. Both functions throw a std::runtime_error
/// that names the line at fault.
namespace dov::preparedPlayer {

/// Makes a new player that one. Refuses a save that somebody has played on.
void load(const std::string& name);
/// Changes the present player by one such line.
void apply(const std::string& line);

}  // namespace dov::preparedPlayer
