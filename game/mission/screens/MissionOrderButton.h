#pragma once

#include "game/mission/MissionManager.h"
#include "game/ui/TouchableSprite.h"

namespace dov {

/// The card of the accepted order, if any: its name, and its foods compared with the stock. A tap opens the
/// order's page.
class MissionOrderButton : public Made<MissionOrderButton, TouchableSprite> {
  public:
    bool init(MissionManager::MissionType orderType);
    void onTouchEnded(const Touch& touch) override;

  private:
    MissionManager::MissionType type = MissionManager::mainMission;
    bool isActive = false;
};

class MissionMainOrderButton final : public Made<MissionMainOrderButton, MissionOrderButton> {
  public:
    bool init() { return MissionOrderButton::init(MissionManager::mainMission); }
};

class MissionExtraOrderButton final : public Made<MissionExtraOrderButton, MissionOrderButton> {
  public:
    bool init() { return MissionOrderButton::init(MissionManager::extraMission); }
};

}  // namespace dov
