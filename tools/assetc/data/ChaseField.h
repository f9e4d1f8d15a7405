#pragma once

#include <string>

namespace dov {

/// Turns a drawn field of the chase into the cells that the game reads: the rows of "start", then those of
/// "loop" again and again, farther than anybody runs. Every field has to leave the dog a way.
std::string chaseField(const std::string& text, const std::string& shownPath);

}  // namespace dov
