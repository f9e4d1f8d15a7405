#pragma once

#include "engine/graphics/Sprite.h"
#include "game/mission/MissionManager.h"

namespace dov {

/// The card of an order that the player hasn't accepted yet. Its button accepts the order and opens the
/// client's talk.
class MissionReceiveOrderButton : public Made<MissionReceiveOrderButton, Sprite> {
  public:
    bool init(MissionManager::MissionType orderType);

  private:
    void receiveOrder();

    MissionManager::MissionType type = MissionManager::mainMission;
};

class MissionMainReceiveOrderButton final
    : public Made<MissionMainReceiveOrderButton, MissionReceiveOrderButton> {
  public:
    bool init() { return MissionReceiveOrderButton::init(MissionManager::mainMission); }
};

class MissionExtraReceiveOrderButton final
    : public Made<MissionExtraReceiveOrderButton, MissionReceiveOrderButton> {
  public:
    bool init() { return MissionReceiveOrderButton::init(MissionManager::extraMission); }
};

}  // namespace dov
