#pragma once

#include "engine/scene/Node.h"

namespace dov {

/// A node as large as the design area, placed by its lower left corner. Scenes and popups are built from
/// layers.
class Layer : public Made<Layer, Node> {
  public:
    bool init();
};

}  // namespace dov
