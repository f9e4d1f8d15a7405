#pragma once

#include "game/ui/PopupBaseLayer.h"
#include "game/ui/VideoOffer.h"

namespace dov {

/// What the hunt button says without hunt points: how long the next one takes, and that a redcow or a video
/// brings it at once.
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
