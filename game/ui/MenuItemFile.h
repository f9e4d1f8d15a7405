#pragma once

#include <string>

#include "game/ui/MyMenuItem.h"

namespace dov {

/// A button made from one picture: grey while pressed or disabled, and smaller while pressed.
class MenuItemFile : public Made<MenuItemFile, MyMenuItem> {
  public:
    using Tap = Callback;
    using MyMenuItem::init;
    bool init(const std::string& file, Tap tapped = {});
    /// The picture is cut and stretched as a nine-slice.
    bool init(const std::string& file, const Rect& cut, const Rect& center, Size size, Tap tapped);

    static ref<MenuItemFile> createBrownButton(const std::string& text, Tap tapped);
    static ref<MenuItemFile> createCloseButton(Tap tapped);
    static ref<MenuItemFile> createCancelButton(Tap tapped);

    void selected() override;
    void unselected() override;
};

}  // namespace dov
