#pragma once

#include "engine/scene/Layer.h"
#include "game/core/save/SaveWatch.h"
#include "game/ui/AlertView.h"

namespace dov {

/// Replaces the whole game when the save can't be used at the start: it shows the reason and ends the app. It
/// is no BaseScene, because it must not use the save.
class SaveTroubleScene final : public Made<SaveTroubleScene, Layer> {
  public:
    bool init(SaveTrouble trouble);

    /// The message for a write that fails while the game is played.
    static AlertView::Texts failedWriteTexts(SaveTrouble trouble);
};

}  // namespace dov
