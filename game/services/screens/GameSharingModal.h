#pragma once

#include "game/ui/PopupBaseLayer.h"

namespace dov {

/// The game services as four plain buttons. Nothing opens it today; players get MenuGooglePlayGamePopup.
class GameSharingModal final : public Made<GameSharingModal, PopupBaseLayer> {
  public:
    bool init();
};

}  // namespace dov
