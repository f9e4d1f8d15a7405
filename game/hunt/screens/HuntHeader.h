#pragma once

#include "engine/scene/Layer.h"

namespace dov {

/// The plate at the top of a hunt: the place, the tool for its animal, and the photo button.
class HuntHeader final : public Made<HuntHeader, Layer> {
  public:
    bool init(int mapId);
};

}  // namespace dov
