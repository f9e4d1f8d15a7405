#pragma once

#include <string>

/// Prepared players are saves with some progress, for scripts, tests and `./play --player`. Each is a text
/// file in tests/play/players, whose README describes the format. Both functions throw a std::runtime_error
/// for an invalid line.
namespace dov::preparedPlayer {

/// Gives a new save the progress of the prepared player. Throws if the save has been played.
void load(const std::string& name);
/// Applies one line of a prepared player's file to the current save.
void apply(const std::string& line);

}  // namespace dov::preparedPlayer
