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
    static void rankup();

    // Null when there is none.
    static const Mission* getMainMission(int id);
    static const MissionExtra* getExtraMission(int id);
    static const MissionSpot* getMissionSpot(int id);
    static const MissionBase* getCurrentMission(int type);

    static const std::vector<MissionSpot>& getMissionSpots();
    /// How many slots are open.
    static int getSpotMissionNum();
    static bool getIsAllMainMissionCleared();
    /// Those that can be served now, for the badge of the restaurant. Extra orders never count, and spot
    /// orders only after the opening tutorial.
    static int getReadyMissionCount();

    /// Serves an order: takes its foods, pays, and the next one comes. False when it doesn't wait there (any
    /// more) or a food is missing.
    static bool clearMission(const MissionBase& order, int type);
    static void changeExtraMissionIdForDebug(int id);
};

}  // namespace dov
