#pragma once

#include "tools/assetc/core/Project.h"

namespace dov {

/// Plans all text files of the pack: layouts, chase stages, particle effects, the game's texts, share texts
/// and the script that fills a new save.
void planDocuments(Project& project);

}  // namespace dov
