#pragma once

#include "engine/scene/Layer.h"

namespace dov {

/// A plain curtain, behind which chef and dog change into the chosen costumes. Then the home is created
/// again, so that both wear them there.
class CostumeChangeScene final : public Made<CostumeChangeScene, Layer> {
  public:
    bool init();
    void onEnterTransitionDidFinish() override;
};

}  // namespace dov
