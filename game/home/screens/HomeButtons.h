#pragma once

#include "engine/widget/Menu.h"

namespace dov {

class MenuItemFile;

/// The row at the bottom of the home, with the ways to the restaurant, the hunt and the shop.
class HomeButtons : public Made<HomeButtons, Menu> {
  public:
    bool init();
    /// Switched off, the buttons are grey.
    void setButtonsEnabled(bool on);

  private:
    MenuItemFile* addButton(const char* picture, void (*tapped)());
};

}  // namespace dov
