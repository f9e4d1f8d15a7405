#pragma once

#include "game/home/screens/visitors/Sparrow.h"
#include "game/ui/VideoOffer.h"

namespace dov {

/// The sparrow, a visitor of the home that offers a reward for watching a video.
class SparrowAnim : public Made<SparrowAnim, Sparrow> {
  public:
    bool init();
    void startAnimation();
    void onTouchEnded(const Touch& touch) override;

  private:
    void answer(bool wantsVideo);
    void videoWatched();
    void getBonus();
    void moveOut();

    bool isBusy = false;     // set by a tap, and reset only if a video ends without its reward
    bool isCounted = false;  // the visit is recorded once, however often the player taps
    VideoOffer video{InterstitialType::HomeBird, [this] { videoWatched(); }, [this] { isBusy = false; }};
};

}  // namespace dov
