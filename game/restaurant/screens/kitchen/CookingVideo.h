#pragma once

#include "engine/base/Instance.h"
#include "game/ui/VideoOffer.h"

namespace dov {

class Stove;

/// The offer to finish a dish by watching a video. It is not part of StoveSprite, because the player may
/// leave the kitchen before the video has ended.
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
