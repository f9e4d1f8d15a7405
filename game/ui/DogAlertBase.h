#pragma once

#include "game/ui/PopupBaseLayer.h"

namespace dov {

class Label;
class Menu;
class NineSlice;

/// A small titled popup whose panel grows with its content.
class DogAlertBase : public Made<DogAlertBase, PopupBaseLayer> {
  public:
    bool init();
    void setTitle(const std::string& title);
    void hide() { closeAlert(); }

  protected:
    /// Makes room for content of this height below the title.
    void refreshPosition(float contentHeight);

    NineSlice* background = nullptr;
    Menu* menu = nullptr;
    Label* messageLabel = nullptr;
};

}  // namespace dov
