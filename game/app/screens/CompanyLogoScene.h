#pragma once

#include "engine/scene/ColorLayer.h"
#include "engine/scene/Scene.h"

namespace dov {

class Sprite;

/// An opening that only the debug menu starts: a logo drops onto a white screen, then the home opens.
class CompanyLogoScene : public Made<CompanyLogoScene, ColorLayer> {
  public:
    static ref<Scene> createScene();
    bool init();
    void onEnter() override;

  private:
    void startAnimation();
    Sprite* logoSprite = nullptr;
};

}  // namespace dov
