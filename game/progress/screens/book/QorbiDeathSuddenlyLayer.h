#pragma once

#include "game/ui/ModalLayer.h"

namespace dov {

/// Shown when an animal of the collection book is poked too often: the screen darkens letter by letter, and
/// the animal's ghost floats down. The layer takes every touch and removes itself after about four seconds.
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
