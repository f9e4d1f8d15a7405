#pragma once

#include "game/ui/talk/TextBox.h"

namespace dov {

class Menu;

/// The dialogue box of a hunt, which can also ask a question.
class HuntTextBox final : public Made<HuntTextBox, TextBox> {
  public:
    enum BTN_SELECTION { left = 1, right = 2 };
    enum class Style { plain, green };
    using Answer = std::function<void(BTN_SELECTION)>;

    bool init() {
        return TextBox::init("images/hunt_event_dialogbox_bg.png", "images/hunt_event_cursor.png");
    }
    /// Shows two buttons, which disappear when one is tapped. A label that ends in "png" is a picture's file
    /// name.
    void showSelection(const std::string& leftLabel, const std::string& rightLabel, Style style,
                       Answer answered);

  private:
    void addButton(const std::string& label, BTN_SELECTION selection, Style style);
    void hideMenu();

    Menu* buttons = nullptr;
    Answer answer;
};

}  // namespace dov
