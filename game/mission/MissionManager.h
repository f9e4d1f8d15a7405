#pragma once

#include <vector>

#include "engine/base/Instance.h"
#include "game/mission/Mission.h"

namespace dov {

/// The orders waiting in the restaurant: the next main order, or an extra order once all main orders are
/// served, and up to six random spot orders. Pointers stay valid until the game restarts.
class MissionManager : public Instance<MissionManager> {
  public:
    /// 1 to 6 are the slots of the spot orders.
    enum MissionType { firstSpot = 1, lastSpot = 6, mainMission = 7, extraMission = 8 };

    void initData() { rankup(); }
    /// Picks a random order for each open slot without one. A new rank may open slots.
    void rankup();

    // The orders in the tables. Null if none has this id.
    static const Mission* getMainMission(int id);
    static const MissionExtra* getExtraMission(int id);
    static const std::vector<MissionSpot>& getMissionSpots();
    static const MissionSpot* getMissionSpot(int id);

    // The waiting orders. These functions aren't static, because creating the manager picks a new player's
    // spot orders.
    /// Null if there is no such order.
    const MissionBase* getCurrentMission(int type) const;
    /// The number of open slots for spot orders.
    int getSpotMissionNum() const;
    bool getIsAllMainMissionCleared() const;
    /// The number of orders whose foods are in stock, for the restaurant's badge. Extra orders never count,
    /// and spot orders only after the opening tutorial.
    int getReadyMissionCount() const;

    /// Serves an order: takes its foods, pays its rewards and brings the next one. False if the order isn't
    /// waiting any more, a food is missing or the save fails.
    bool clearMission(const MissionBase& order, int type);
    void changeExtraMissionIdForDebug(int id);
};

}  // namespace dov
