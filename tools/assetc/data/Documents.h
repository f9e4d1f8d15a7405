#pragma once

#include "tools/assetc/core/Project.h"

namespace dov {

/// Plans the layouts, manifests, chase stages, particle effects, licences, the game's texts and the script
/// that fills a new save.
void planDocuments(Project& project);

}  // namespace dov
