#pragma once

#include <filesystem>
#include <string>

#include "tools/assetc/core/Project.h"

namespace dov {

/// Draws a strip of frames for each section of the animations whose name contains `part`. A page has several
/// strips.
void drawStrips(Project& project, const std::filesystem::path& folder, const std::string& part);

}  // namespace dov
