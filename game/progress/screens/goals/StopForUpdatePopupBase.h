#pragma once

#include <string>

#include "game/ui/PopupBaseLayer.h"

namespace dov {

/// The form of a notice that this version of the game has no more of something, and what to do meanwhile.
class StopForUpdatePopupBase : public Made<StopForUpdatePopupBase, PopupBaseLayer> {
  public:
    struct Notice {
        std::string title;
        std::string message;
        std::string pictureFile;
        std::string advice;
    };
    bool init(const Notice& notice);
    /// Opens it on the parent that it has. The callback runs when it begins to close.
    void showWithCallback(std::function<void()> closed) { showAnimation(std::move(closed)); }
};

}  // namespace dov
