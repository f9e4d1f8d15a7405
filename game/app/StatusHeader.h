#pragma once

#include "engine/scene/Node.h"

namespace dov {

/// The strip across the top of every full scene: rank, experience, coins and dia.
class StatusHeader : public Made<StatusHeader, Layer> {
  public:
    // PENDING(header): the strip itself; until then it is an empty layer.
    void enableToggle() {}
};

}  // namespace dov
