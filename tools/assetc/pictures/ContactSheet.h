#pragma once

#include <filesystem>
#include <string>

#include "tools/assetc/core/Sources.h"

namespace dov {

/// Draws all pictures of the pack whose path contains `part`, with their names, on a few pages. Pictures with
/// a slice are shown stretched, as in the game, except those that an `each=` line defines.
void drawContactSheets(Sources& sources, const std::filesystem::path& pack,
                       const std::filesystem::path& folder, const std::string& part);

}  // namespace dov
