#pragma once

#include <string>

namespace dov {

/// Converts a field of the chase, drawn as text, to the cells that the game reads: the rows of "start", then
/// those of "loop", repeated farther than any player gets. Throws a fault if the dog can run into a dead end.
std::string chaseField(const std::string& text, const std::string& shownPath);

}  // namespace dov
