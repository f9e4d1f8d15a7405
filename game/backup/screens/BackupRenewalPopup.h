#pragma once

#include "game/ui/PopupBaseLayer.h"

namespace dov {

/// Asks a player whose only backup is in an old format to make a new one.
class BackupRenewalPopup final : public Made<BackupRenewalPopup, PopupBaseLayer> {
  public:
    bool init();
};

}  // namespace dov
