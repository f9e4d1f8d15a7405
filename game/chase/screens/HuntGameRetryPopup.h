#pragma once

#include "game/ui/VideoOffer.h"
#include "game/ui/YesNoPopup.h"

namespace dov {

/// Asks whether to retry a lost chase for dia or by watching a video. The callback gets true after the
/// payment or the video, and false if the player gives up.
class HuntGameRetryPopup final : public Made<HuntGameRetryPopup, YesNoPopup> {
  public:
    bool init();
    void showWithCallback(Answer retries);

  private:
    void addOwnDia();
    void addButtons();
    bool confirm() override { return retryDia(); }
    bool retryDia();
    void backKey() override { giveup(); }
    void retryVideo();
    void giveup();

    bool isVideoOffered = false;
    VideoOffer video{InterstitialType::HuntGameContinue, [this] { retryVideo(); }};
};

}  // namespace dov
