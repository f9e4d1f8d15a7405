#pragma once

#include "game/ui/PopupBaseLayer.h"

namespace dov {

class Label;

/// Shows the backup id, to be written down or kept as a picture.
class BackupIdCheckPopup final : public Made<BackupIdCheckPopup, PopupBaseLayer> {
  public:
    bool init();
    /// The wording for right after the first backup.
    void changeToFirstBackupText();

  private:
    Label* title = nullptr;
    Label* description = nullptr;
    Label* caution = nullptr;
};

}  // namespace dov
