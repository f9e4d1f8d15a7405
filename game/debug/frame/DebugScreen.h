#pragma once

#include <vector>

#include "game/debug/frame/DebugKit.h"
#include "game/ui/BaseScene.h"

namespace dov {

/// Base of most debug scenes: a plain background and shared buttons. DebugOverlays adds nothing to these
/// scenes.
class DebugScreen : public Made<DebugScreen, BaseScene> {
  public:
    bool init(Color ground = colors::black);
    void onExit() override;

  protected:
    struct Button {
        std::string words;
        std::function<void()> tapped;
    };

    /// Adds a "back" button in the upper left corner. It returns to the scene below.
    MenuItem* addBackButton(Color color = colors::white);
    /// Adds a back button in the flat style, labelled "戻る".
    void addFlatBackButton();
    MenuItem* addFlatButton(const Button& button, Vec2 at);
    /// Adds text buttons below each other in the middle of the screen.
    void addTextButtons(const std::vector<Button>& buttons, float gap);

    Vec2 topLeft() const { return visibleOrigin + Vec2{0, visibleSize.height}; }
};

}  // namespace dov
