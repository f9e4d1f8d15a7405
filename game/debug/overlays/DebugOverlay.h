#pragma once

#include <functional>
#include <string>

#include "engine/scene/Layer.h"

namespace dov {

class Menu;
class MenuItem;

/// A column of half-transparent buttons over a scene of the game, and a button that shows or hides the
/// column. The choice is stored as a setting.
class DebugOverlay : public Made<DebugOverlay, Layer> {
  public:
    bool init(const char* settingKey, const std::string& toggleWords, Vec2 toggleAt);
    /// Shows or hides the column according to the setting, which `toggle` inverts first.
    void toggleMenu(bool toggle);

  protected:
    static constexpr Color green{0, 255, 0};
    static constexpr Color red{255, 0, 0};
    static constexpr Color blue{0, 0, 255};
    enum class Form { small, textSized };

    /// Positions at the left and at the right edge, this far below the top.
    static Vec2 atLeft(float belowTop);
    static Vec2 atRight(float belowTop);
    static ref<MenuItem> makeButton(const std::string& words, Form form, Color color,
                                    std::function<void()> tapped);

    Menu* column = nullptr;

  private:
    const char* key = "";
};

}  // namespace dov
