#pragma once

#include "game/ui/VideoOffer.h"
#include "game/ui/YesNoPopup.h"

namespace dov {

/// Asks whether to retry a chase whose time is over, for dia or for a video. When the callback gets a yes,
/// the retry has been paid.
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
