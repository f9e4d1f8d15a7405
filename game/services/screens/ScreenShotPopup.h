#pragma once

#include <string>

#include "game/ui/PopupBaseLayer.h"

namespace dov {

/// Shows what the camera took, to keep or to post. A post pays the daily bonus if that was open when the
/// popup was made, as its text has promised.
class ScreenShotPopup final : public Made<ScreenShotPopup, PopupBaseLayer> {
  public:
    /// `action` names the screen of the camera, for the analytics.
    bool init(const std::string& imagePath, const std::string& action);

  private:
    bool shareSucceed();
};

}  // namespace dov
