#pragma once

#include "game/ui/PopupBaseLayer.h"
#include "game/ui/VideoOffer.h"

namespace dov {

/// Shown when the player wants to hunt without hunt points. Counts down to the next one and offers a redcow
/// or a video instead.
class HomeHuntPointShortagePopup final : public Made<HomeHuntPointShortagePopup, PopupBaseLayer> {
  public:
    bool init();

  private:
    void addRecoveryButtons(Node* panel);
    void recoverHuntPoint();
    void recoverHuntPointByVideo();
    void closeWithPopup();

    VideoOffer video{InterstitialType::HuntPointRecover, [this] { recoverHuntPointByVideo(); }};
};

}  // namespace dov
