#pragma once

#include "game/event/VegeBonusManager.h"
#include "game/ui/PopupBaseLayer.h"

namespace dov {

/// What the dog has gathered on the farmer's field. Its button leads home and leaves it open.
class VegeBonusResultPopup final : public Made<VegeBonusResultPopup, PopupBaseLayer> {
  public:
    bool init(const VegeBonusManager::Harvest& harvest);

  private:
    void backKey() override { close(); }
    void close();
};

}  // namespace dov
