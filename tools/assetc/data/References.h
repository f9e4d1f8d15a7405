#pragma once

#include <filesystem>

#include "tools/assetc/core/Project.h"

namespace dov {

/// Looks for the files that the game's code names in its texts ("images/…png", "sounds/…mp3", …) and reports
/// those that the pack lacks. A name with a place for a number or text needs at least one file that fits.
void checkReferences(const Project& project, const std::filesystem::path& code);

}  // namespace dov
