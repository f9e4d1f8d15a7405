#pragma once

#include <string>

#include "game/ui/PopupBaseLayer.h"

namespace dov {

/// Shows a screenshot, to save or to post. A post pays the daily bonus if that was available when the popup
/// opened, as its text promises.
class ScreenShotPopup final : public Made<ScreenShotPopup, PopupBaseLayer> {
  public:
    /// `action` is the name of the post's occasion in analytics.
    bool init(const std::string& imagePath, const std::string& action);

  private:
    bool shareSucceed();
};

}  // namespace dov
