#pragma once

#include <functional>

#include "engine/scene/Layer.h"

namespace dov {

class HuntCutin;

/// Plays the catch of an animal over the whole scene, with its last words. It silences the music, and stays
/// when it has ended: the result opens over it.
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
