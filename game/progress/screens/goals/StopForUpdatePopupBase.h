#pragma once

#include <string>

#include "game/ui/PopupBaseLayer.h"

namespace dov {

/// Base of the notices that this version of the game has no more ranks or goals, with advice on what to do
/// meanwhile.
class StopForUpdatePopupBase : public Made<StopForUpdatePopupBase, PopupBaseLayer> {
  public:
    struct Notice {
        std::string title;
        std::string message;
        std::string pictureFile;
        std::string advice;
    };
    bool init(const Notice& notice);
    /// Opens the popup on its current parent. The callback runs when it begins to close.
    void showWithCallback(std::function<void()> closed) { showAnimation(std::move(closed)); }
};

}  // namespace dov
