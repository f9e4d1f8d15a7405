#pragma once

#include "game/arena/screens/CookingArenaSuccessPopup.h"

namespace dov {

/// The certificate of a crossover exam. "OK" first shows the costume ticket, if one was won.
class CollaboCookingArenaSuccessPopup final
    : public Made<CollaboCookingArenaSuccessPopup, CookingArenaSuccessPopup> {
  private:
    void share() const override;
    void okTapped() override;
    void showGetRewardPopup();
};

}  // namespace dov
