#pragma once

#include "game/event/VegeBonusManager.h"
#include "game/ui/PopupBaseLayer.h"

namespace dov {

/// Shows what the dog has gathered on the farmer's field. Its button leads home.
class VegeBonusResultPopup final : public Made<VegeBonusResultPopup, PopupBaseLayer> {
  public:
    bool init(const VegeBonusManager::Harvest& harvest);

  private:
    void backKey() override { close(); }
    void close();
};

}  // namespace dov
