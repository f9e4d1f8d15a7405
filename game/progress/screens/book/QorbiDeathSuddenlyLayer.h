#pragma once

#include "game/ui/ModalLayer.h"

namespace dov {

/// What comes of poking an animal of the collection book too often: the screen darkens letter by letter, and
/// its ghost floats down. It takes every touch, and removes itself after some four seconds.
class QorbiDeathSuddenlyLayer final : public Made<QorbiDeathSuddenlyLayer, ModalLayer> {
  public:
    void startAnimation() { showWord(1); }

  private:
    Node* addPicture(int number, Vec2 offset);
    void showWord(int number);
    void showGizaGiza();
    void showQorbi();
    void showGaan();
    void hide();
};

}  // namespace dov
