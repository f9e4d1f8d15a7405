#pragma once

#include "engine/base/Instance.h"
#include "game/ui/VideoOffer.h"

namespace dov {

class Stove;

/// The offer to finish a dish by watching a video. It belongs to no stove's view, because the player may turn
/// to another genre, tab or scene before the video has ended, and the dish is to be finished all the same.
class CookingVideo final : public Instance<CookingVideo> {
  public:
    /// Asks the player. The finished dish is announced by events::completeCooking.
    void offerFor(Stove& stove);

  private:
    void watch(Stove& stove);
    void finishDish();

    Stove* watchedFor = nullptr;
    VideoOffer video{InterstitialType::Cooking, [this] { finishDish(); }};
};

}  // namespace dov
