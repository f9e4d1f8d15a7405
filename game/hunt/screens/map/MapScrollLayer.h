#pragma once

#include "engine/scene/Layer.h"

namespace dov {

class MapData;
struct Property;

/// The pages of the world map that the player has reached, with their places. The map opens on the page of
/// the last solo hunt, or on the last page if a place was unlocked since then. A tap on an unlocked place
/// sends events::mapTappedMapIcon.
class MapScrollLayer final : public Made<MapScrollLayer, Layer> {
  public:
    bool init();

  private:
    void addPlaces(const Property& positions, int pageCount);
    void addOpenPlace(const MapData& place, Vec2 iconAt, Vec2 labelAt);
    void addNeededItem(const MapData& place, Vec2 at);
    Vec2 onPage(int page, const Property& position) const;

    Node* container = nullptr;
    Size pageSize;
};

}  // namespace dov
