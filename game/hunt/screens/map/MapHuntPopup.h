#pragma once

#include "game/ui/PopupBaseLayer.h"

namespace dov {

/// Describes a place on three pages (the animal, the farmer's foods, the visitor's recipe) and starts the
/// hunt.
class MapHuntPopup final : public Made<MapHuntPopup, PopupBaseLayer> {
  public:
    bool init(int mapId);

  private:
    void addHeading(Node* frame) const;
    void addPages(Node* frame) const;
    void fillAnimalPage(Node* page) const;
    void fillVegetablePage(Node* page) const;
    void fillRecipePage(Node* page) const;
    void goHunt();

    int placeId = 0;
};

}  // namespace dov
