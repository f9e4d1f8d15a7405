#pragma once

#include "game/ui/PopupBaseLayer.h"

namespace dov {

/// The calendar of a new player's first seven presents. Its button takes the day's present. The back key
/// closes it without taking the present.
class LoginBonusPopup final : public Made<LoginBonusPopup, PopupBaseLayer> {
  public:
    /// False when all presents were taken.
    bool init();

  private:
    void addCalendar(Node* panel, int today);
    void didShownAlert() override;
    void getBonus();

    Node* todaysIcon = nullptr;
};

}  // namespace dov
