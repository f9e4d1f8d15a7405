#pragma once

#include <string>

#include "game/ui/PopupBaseLayer.h"

namespace dov {

/// A costume was received.
class CostumeGetPopup final : public Made<CostumeGetPopup, PopupBaseLayer> {
  public:
    /// The body follows the costume's name. No popup for a costume that the wardrobe doesn't have.
    bool init(const std::string& title, const std::string& body, int costumeId, bool isForTicket);
};

}  // namespace dov
