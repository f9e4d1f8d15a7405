#pragma once

#include "game/ui/PopupBaseLayer.h"

namespace dov {

/// The calendar of a new player's first seven presents. It stamps the day, and its button takes that day's
/// present; closed with the back key, it comes again on the next visit.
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
