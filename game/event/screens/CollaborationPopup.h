#pragma once

#include "game/ui/PopupBaseLayer.h"

namespace dov {

class Sprite;

/// The title screen's notice of the crossover: its banner, its link, and a box that puts the notice off for
/// three days. The box counts only when the close button is used.
class CollaborationPopup final : public Made<CollaborationPopup, PopupBaseLayer> {
  public:
    bool init();

  private:
    void toggleStatus();
    void close();

    Sprite* checkbox = nullptr;
    bool isPutOff = false;
};

}  // namespace dov
