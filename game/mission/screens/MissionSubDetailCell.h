#pragma once

#include "engine/graphics/Sprite.h"

namespace dov {

class MenuItem;
class MissionBase;
class SACBase;

/// The spot order of one slot. When it is served its client leaves happy and the next one walks in; the other
/// cells show the smaller stock.
class MissionSubDetailCell final : public Made<MissionSubDetailCell, Sprite> {
  public:
    /// Fails if the slot has no order.
    bool init(int spotSlot);

  private:
    void setMissionData();
    void addRewards();
    void addButton();
    void addNewIcon();

    // Serving, step by step
    void missionClear();
    void clientLeaves();
    void changeMission();
    void nextClientComes();
    void nextClientArrived();

    int slot = 0;
    const MissionBase* order = nullptr;
    Node* content = nullptr;  // all that belongs to the order
    SACBase* client = nullptr;
    MenuItem* completeButton = nullptr;  // null while a food is missing
    weak<Node> stamp;
    bool isClearing = false;
    bool isOutdated = false;  // the stock has changed since the content was made
};

}  // namespace dov
