#pragma once

#include <filesystem>
#include <string>

#include "tools/assetc/core/Sources.h"

namespace dov {

/// Draws all pictures of the pack whose path holds the text, with their names, on as few pages as they need.
/// Pictures with a slice are shown stretched, as the game does.
void drawContactSheets(Sources& sources, const std::filesystem::path& pack,
                       const std::filesystem::path& folder, const std::string& part);

}  // namespace dov
