#pragma once

#include "game/ui/PopupBaseLayer.h"

namespace dov {

/// Tells a player whose only backup is of the earlier kind to make a new one.
class BackupRenewalPopup final : public Made<BackupRenewalPopup, PopupBaseLayer> {
  public:
    bool init();
};

}  // namespace dov
