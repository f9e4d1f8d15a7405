#pragma once

#include "engine/scene/Layer.h"
#include "game/core/save/SaveWatch.h"
#include "game/ui/AlertView.h"

namespace dov {

/// Stands in place of the whole game when the save can't be used at the start: it says why, and ends the app.
/// It reads and writes nothing, so it is no BaseScene.
class SaveTroubleScene final : public Made<SaveTroubleScene, Layer> {
  public:
    bool init(SaveTrouble trouble);

    /// The message for a write that fails while the game is played.
    static AlertView::Texts failedWriteTexts(SaveTrouble trouble);
};

}  // namespace dov
