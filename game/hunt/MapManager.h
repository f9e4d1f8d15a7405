#pragma once

#include <vector>

#include "engine/base/Instance.h"
#include "game/core/tables/Catalogue.h"
#include "game/hunt/MapData.h"

namespace dov {

/// All places of the world map, and the page on which the map opens. Pointers stay valid until the game
/// restarts.
class MapManager : public Instance<MapManager> {
  public:
    /// No page is stored: the map opens on the last one that the player has reached.
    static constexpr int noPage = 99;

    std::vector<MapData*> getAllResources() { return places.all(); }
    MapData* getMapData(int id) { return places.find(id); }

    /// The last page with an unlocked place; 0 when there is none.
    int getPageNum();
    /// The id of the last unlocked place, at least 1.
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
