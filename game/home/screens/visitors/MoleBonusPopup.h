#pragma once

#include <string>

#include "game/ui/PopupBaseLayer.h"

namespace dov {

/// What the mole has brought.
class MoleBonusPopup final : public Made<MoleBonusPopup, PopupBaseLayer> {
  public:
    /// The id is one of MorningBonusManager. False for a food that doesn't exist.
    bool init(int itemId, int count);

  private:
    bool tell(const std::string& name, int count, const std::string& picture);
};

}  // namespace dov
