#pragma once

#include "engine/scene/Layer.h"

namespace dov {

/// The curtain behind which chef and dog put on the costumes that were chosen. The home is built anew after
/// it, so that every figure wears them.
class CostumeChangeScene final : public Made<CostumeChangeScene, Layer> {
  public:
    bool init();
    void onEnterTransitionDidFinish() override;
};

}  // namespace dov
