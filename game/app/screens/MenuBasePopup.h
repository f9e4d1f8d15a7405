#pragma once

#include "game/ui/PopupBaseLayer.h"

namespace dov {

class Label;
class NineSlice;

/// The frame of the menu and similar popups: a large panel with a heading, and a close button below it.
class MenuBasePopup : public Made<MenuBasePopup, PopupBaseLayer> {
  public:
    bool init(const std::string& title = "MENU");

  protected:
    static constexpr Size panelSize{592, 798};
    NineSlice* menuPanel = nullptr;
    Label* titleLabel = nullptr;
};

}  // namespace dov
