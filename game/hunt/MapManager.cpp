/*
 * Loads the places, finds how far the player has come, and keeps the map's current page in the
 * settings.
 */
#include "game/hunt/MapManager.h"

#include <algorithm>

#include "engine/io/Settings.h"

namespace dov {
namespace {

constexpr const char* pageKey = "DefaultKeyCurrentMapPageKey";

}  // namespace

MapManager::MapManager() : places("map.json") {}

// Takes the largest value of the given getter among unlocked places; atLeast is the result when
// none is unlocked.
int MapManager::highest(int atLeast, int (MapData::*number)() const) {
    for (const MapData* place : places.all())
        if (place->isUnlocked()) atLeast = std::max(atLeast, (place->*number)());
    return atLeast;
}

int MapManager::getPageNum() { return highest(0, &MapData::getPageId); }

int MapManager::getMaxMapId() { return highest(1, &MapData::getId); }

int MapManager::getCurrentMapPage() { return settings().getInt(pageKey, noPage); }

void MapManager::setCurrentMapPageByMapId(int id) {
    // An unknown id leaves the stored page as it is.
    if (const MapData* place = getMapData(id)) settings().set(pageKey, place->getPageId());
}

void MapManager::resetMapPage() { settings().set(pageKey, noPage); }

}  // namespace dov
