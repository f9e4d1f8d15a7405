#pragma once

#include "engine/widget/Menu.h"

namespace dov {

class MenuItemFile;

/// The row of buttons at the bottom of the home: restaurant, hunt and shop.
class HomeButtons : public Made<HomeButtons, Menu> {
  public:
    bool init();
    void setButtonsEnabled(bool on);

  private:
    MenuItemFile* addButton(const char* picture, void (*tapped)());
};

}  // namespace dov
