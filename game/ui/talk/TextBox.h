#pragma once

#include <functional>
#include <string>

#include "engine/graphics/NineSlice.h"
#include "engine/graphics/Sprite.h"

namespace dov {

class Label;

/// The dialogue box: a name, and a text that appears letter by letter. A tap completes the text, the next one
/// goes on.
class TextBox : public Made<TextBox, NineSlice> {
  public:
    /// The pictures of the box and of the cursor that blinks when the text is complete.
    bool init(const std::string& background = "images/talk_dialogbox_bg.png",
              const std::string& cursor = "images/talk_cursor.png");

    /// The callback runs once, at the first tap after the whole text is shown. Without a callback, such taps
    /// send events::huntTextBoxProc.
    void showText(const std::string& name, const std::string& text, std::function<void()> next = {});
    void showAllText();
    bool isShowingText() const { return revealing; }
    void touchEvent();

    void showArrow();
    void hideArrow();
    void clear();

  private:
    void showLetter(int index, bool visible);
    void revealNextLetter();

    std::function<void()> goOn;
    Label* nameLabel = nullptr;
    Label* textLabel = nullptr;
    Sprite* arrow = nullptr;
    bool revealing = false;
    int steps = 0;
    int nextLetter = 0;
};

}  // namespace dov
