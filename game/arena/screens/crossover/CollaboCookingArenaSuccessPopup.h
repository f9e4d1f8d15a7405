#pragma once

#include "game/arena/screens/CookingArenaSuccessPopup.h"

namespace dov {

/// The certificate of a crossover exam. A costume ticket that was won is announced before it closes.
class CollaboCookingArenaSuccessPopup final
    : public Made<CollaboCookingArenaSuccessPopup, CookingArenaSuccessPopup> {
  private:
    void share() const override;
    void okTapped() override;
    void showGetRewardPopup();
};

}  // namespace dov
