#pragma once

#include "engine/widget/Stepper.h"
#include "game/debug/frame/DebugKit.h"

namespace dov {

/// A debug list's row that shows more than a label. It is created whenever it scrolls into view, so it shows
/// the current values.
class DebugCell : public Made<DebugCell, Node> {
  public:
    /// The y coordinate of a row's middle.
    static constexpr float middle = 50;

    /// Called on a tap on the row but not on its buttons, after the row's own action.
    virtual void touched() {}

  protected:
    static float width() { return director().visibleSize().width; }
    /// Adds a text that begins at `x`.
    Label* addText(const std::string& words, float x, float maxWidth = 0, float size = 25);
    void addStepper(float x, float scale, Stepper::Range range, int start, std::function<void(int)> changed);
    static std::string ownedText(int count) { return format("所持数: %d", count); }
};

}  // namespace dov
