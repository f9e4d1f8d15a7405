#pragma once

#include "tools/assetc/core/Project.h"

namespace dov {

/// Everything that goes into the pack as text: layouts, chase stages, particle effects, the game's texts,
/// share texts and the script that fills a new save.
void planDocuments(Project& project);

}  // namespace dov
