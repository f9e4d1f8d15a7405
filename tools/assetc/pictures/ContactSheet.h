#pragma once

#include <filesystem>
#include <string>

namespace dov {

/// Draws all pictures of the pack whose path holds the text, with their names, on as few pages as they need.
void drawContactSheets(const std::filesystem::path& pack, const std::filesystem::path& folder,
                       const std::string& part);

}  // namespace dov
