#pragma once

#include <functional>

#include "engine/scene/Layer.h"

namespace dov {

class HuntCutin;

/// Plays the animation of a catch over the whole scene. The layer pauses the music, and stays visible at the
/// end behind the result.
class HuntCutinLayer final : public Made<HuntCutinLayer, Layer> {
  public:
    bool init(int targetId, std::function<void()> ended);
    void startAnimation();

  private:
    void showText();
    void hideText();

    int huntTargetId = 0;
    std::function<void()> whenEnded;
    HuntCutin* cutin = nullptr;
    Node* lastWords = nullptr;
};

}  // namespace dov
