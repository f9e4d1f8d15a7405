#pragma once

#include <filesystem>

#include "tools/assetc/core/Project.h"

namespace dov {

/// Finds the file names in the string literals of the game's code ("images/…png", "sounds/…mp3", …) and
/// reports files that the pack lacks. A name with a placeholder needs at least one file that matches.
void checkReferences(const Project& project, const std::filesystem::path& code);

}  // namespace dov
