#pragma once

#include "game/ui/PopupBaseLayer.h"

namespace dov {

/// Asks a player whose last backup has no backup id, as in old versions, to make a new one.
class BackupRenewalPopup final : public Made<BackupRenewalPopup, PopupBaseLayer> {
  public:
    bool init();
};

}  // namespace dov
