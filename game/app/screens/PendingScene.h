#pragma once

#include <string>

#include "game/ui/BaseScene.h"

namespace dov {

/// Stands where a road of the game leads that is not built yet: it says so kindly and leads back home.
class PendingScene : public Made<PendingScene, BaseScene> {
  public:
    bool init(const std::string& place);

  protected:
    void backKey() override;
};

}  // namespace dov
