#pragma once

#include <vector>

#include "engine/base/Instance.h"
#include "game/core/tables/Catalogue.h"
#include "game/hunt/MapData.h"

namespace dov {

/// All places of the world map, and the page on which the map opens. Returned pointers never expire.
class MapManager : public Instance<MapManager> {
  public:
    /// No page: the map opens on the last one that the player has reached.
    static constexpr int noPage = 99;

    std::vector<MapData*> getAllResources() { return places.all(); }
    /// Null when there is none.
    MapData* getMapData(int id) { return places.find(id); }

    /// The last page with a place that the player can go to, 0 when there is none.
    int getPageNum();
    /// The last place that the player can go to, at least 1.
    int getMaxMapId();

    static int getCurrentMapPage();
    void setCurrentMapPageByMapId(int id);
    static void resetMapPage();

  private:
    friend class Instance<MapManager>;
    MapManager();

    int highest(int atLeast, int (MapData::*number)() const);

    Catalogue<MapData> places;
};

}  // namespace dov
