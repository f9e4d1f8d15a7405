#pragma once

#include "game/ui/PopupBaseLayer.h"

namespace dov {

class Sprite;

/// News about the crossover campaign on the title screen: a banner, a link, and a checkbox that hides the
/// news for three days. The checkbox only counts when the close button is used.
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
