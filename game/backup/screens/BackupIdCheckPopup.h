#pragma once

#include "game/ui/PopupBaseLayer.h"

namespace dov {

class Label;

/// Shows the backup id, for the player to write down or to save as a picture.
class BackupIdCheckPopup final : public Made<BackupIdCheckPopup, PopupBaseLayer> {
  public:
    bool init();
    void changeToFirstBackupText();

  private:
    Label* title = nullptr;
    Label* description = nullptr;
    Label* caution = nullptr;
};

}  // namespace dov
