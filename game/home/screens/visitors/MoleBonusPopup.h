#pragma once

#include <string>

#include "game/ui/PopupBaseLayer.h"

namespace dov {

class MoleBonusPopup final : public Made<MoleBonusPopup, PopupBaseLayer> {
  public:
    /// `itemId` is defined by MorningBonusManager. False for a food that doesn't exist.
    bool init(int itemId, int count);

  private:
    bool tell(const std::string& name, int count, const std::string& picture);
};

}  // namespace dov
