#pragma once

#include <string>

#include "game/ui/PopupBaseLayer.h"

namespace dov {

class CostumeGetPopup final : public Made<CostumeGetPopup, PopupBaseLayer> {
  public:
    /// `body` is the text after the costume's name. Fails if the costume is unknown or still locked.
    bool init(const std::string& title, const std::string& body, int costumeId, bool isForTicket);
};

}  // namespace dov
