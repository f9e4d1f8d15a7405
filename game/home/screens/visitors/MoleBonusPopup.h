#pragma once

#include "game/ui/PictureMessagePopup.h"

namespace dov {

/// What the mole has brought.
class MoleBonusPopup final : public Made<MoleBonusPopup, PictureMessagePopup> {
  public:
    /// The id is one of MorningBonusManager. False for a food that doesn't exist.
    bool init(int itemId, int count);
};

}  // namespace dov
