#pragma once

#include <string>

#include "game/ui/PopupBaseLayer.h"

namespace dov {

class CostumeGetPopup final : public Made<CostumeGetPopup, PopupBaseLayer> {
  public:
    /// `body` is the text after the costume's name. Fails if the wardrobe doesn't have the costume.
    bool init(const std::string& title, const std::string& body, int costumeId, bool isForTicket);
};

}  // namespace dov
