#pragma once

#include "engine/base/Instance.h"
#include "game/ui/VideoOffer.h"

namespace dov {

class Stove;

/// The offer to finish a dish by watching a video. It is not part of StoveSprite, because the player may
/// leave for another genre, tab or scene before the video has ended, and the dish must still be finished.
class CookingVideo final : public Instance<CookingVideo> {
  public:
    /// Asks the player. events::completeCooking is sent when the dish has been finished.
    void offerFor(Stove& stove);

  private:
    void watch(Stove& stove);
    void finishDish();

    Stove* watchedFor = nullptr;
    VideoOffer video{InterstitialType::Cooking, [this] { finishDish(); }};
};

}  // namespace dov
