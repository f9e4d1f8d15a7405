#pragma once

#include <vector>

#include "engine/base/Instance.h"
#include "game/mission/Mission.h"

namespace dov {

/// The orders that wait in the restaurant: the next one of the main chain, an extra one once the chain is
/// over, and up to six spot orders drawn by the player's rank. What it hands out stays valid as long as the
/// game runs.
class MissionManager : public Instance<MissionManager> {
  public:
    /// 1 to 6 are the slots of the spot orders.
    enum MissionType { firstSpot = 1, lastSpot = 6, mainMission = 7, extraMission = 8 };

    void initData() { rankup(); }
    /// More slots may be open now: those without an order get one.
    void rankup();

    // All orders there are. Null when there is none with this id.
    static const Mission* getMainMission(int id);
    static const MissionExtra* getExtraMission(int id);
    static const std::vector<MissionSpot>& getMissionSpots();
    static const MissionSpot* getMissionSpot(int id);

    // What waits in the restaurant. Only the instance knows it: making it brings a new player's spot orders.
    /// Null when nothing waits there.
    const MissionBase* getCurrentMission(int type) const;
    /// How many slots are open.
    int getSpotMissionNum() const;
    bool getIsAllMainMissionCleared() const;
    /// Those that can be served now, for the badge of the restaurant. Extra orders never count, and spot
    /// orders only after the opening tutorial.
    int getReadyMissionCount() const;

    /// Serves an order: takes its foods, pays, and the next one comes. False when it doesn't wait there (any
    /// more) or a food is missing.
    bool clearMission(const MissionBase& order, int type);
    void changeExtraMissionIdForDebug(int id);
};

}  // namespace dov
