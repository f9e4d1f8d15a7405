#pragma once

#include "engine/scene/Layer.h"

namespace dov {

/// The header of a hunt: a plate with the place and the tool for its animal, and the photo button.
class HuntHeader final : public Made<HuntHeader, Layer> {
  public:
    bool init(int mapId);
};

}  // namespace dov
