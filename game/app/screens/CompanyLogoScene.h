#pragma once

#include "engine/scene/ColorLayer.h"
#include "engine/scene/Scene.h"

namespace dov {

class Sprite;

/// A second opening: the maker's logo drops onto white and leads home. The debug menu shows it.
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
