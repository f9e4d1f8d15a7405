#pragma once

#include "game/ui/VideoOffer.h"
#include "game/ui/YesNoPopup.h"

namespace dov {

/// The time of a chase is over: one more try, for dia or for a video? When it answers yes, that is paid.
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
