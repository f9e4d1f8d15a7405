#pragma once

#include "game/debug/frame/DebugScreen.h"

namespace dov {

class CustomLabel;

/// Tries out CustomLabel with a typed text, and with adjustable spacing and alignment.
class DebugLabelScene final : public Made<DebugLabelScene, DebugScreen> {
  public:
    static ref<Scene> createScene() { return Scene::with<DebugLabelScene>(); }
    bool init();

  private:
    /// Returns the y coordinate of the field's middle.
    float addField(float belowY);
    void addSlider(const std::string& name, float captionY, float& spacing);
    void rebuild();
    static std::string replaceString(std::string text, const std::string& from, const std::string& to);

    std::string text;
    float lineSpacing = 0;
    float letterSpacing = 0;
    CustomLabel* label = nullptr;
};

}  // namespace dov
