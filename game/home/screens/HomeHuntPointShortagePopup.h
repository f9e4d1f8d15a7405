#pragma once

#include "game/ui/PopupBaseLayer.h"
#include "game/ui/VideoOffer.h"

namespace dov {

/// Shown when the player taps the hunt button without hunt points. Counts down to the next point and offers a
/// redcow or a video to get one at once.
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
