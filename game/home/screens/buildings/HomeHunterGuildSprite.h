#pragma once

#include "game/home/screens/buildings/HomeBuilding.h"

namespace dov {

class HomePosition;

/// The house of the hunter guild. Shows a "CHECK" bubble when the next gifts are ready.
class HomeHunterGuildSprite : public Made<HomeHunterGuildSprite, HomeBuilding> {
  public:
    bool init(const HomePosition& places);
    bool leadsAway() const override { return false; }
    void refreshBonusNotif();

  private:
    void enter() override;

    weak<Node> notifPopup;
};

}  // namespace dov
