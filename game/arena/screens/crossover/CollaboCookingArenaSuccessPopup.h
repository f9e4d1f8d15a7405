#pragma once

#include "game/arena/screens/CookingArenaSuccessPopup.h"

namespace dov {

/// The certificate of a crossover exam. If the player won a costume ticket, another popup says so before the
/// certificate closes.
class CollaboCookingArenaSuccessPopup final
    : public Made<CollaboCookingArenaSuccessPopup, CookingArenaSuccessPopup> {
  private:
    void share() const override;
    void okTapped() override;
    void showGetRewardPopup();
};

}  // namespace dov
