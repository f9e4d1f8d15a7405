#pragma once

#include "game/ui/PopupBaseLayer.h"

namespace dov {

/// Asks a player whose last backup was made by an old version, without a backup id, to make a new backup.
class BackupRenewalPopup final : public Made<BackupRenewalPopup, PopupBaseLayer> {
  public:
    bool init();
};

}  // namespace dov
