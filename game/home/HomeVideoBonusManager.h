#pragma once

#include <optional>

#include "engine/base/Instance.h"
#include "engine/event/Event.h"
#include "game/home/BonusBase.h"

namespace dov {

/// Decides when the sparrow offers a rewarded video, and picks a random reward. The pause between two offers
/// is random, but stays the same until the game is restarted. The number of offers per day is limited.
class HomeVideoBonusManager : public Instance<HomeVideoBonusManager> {
  public:
    using BonusData = BonusBase::BonusData;
    enum Reward { dia = 0, goldenBone = 1 };

    void initData();

    bool canGetBonus();
    /// Whether the pause since the last offer is over.
    bool didPastTerm() const;
    /// Records an offer. Called when the player taps the sparrow, even if they then decline the video.
    static bool saveBonusHistory();

    static BonusData getBonusDataRandomly();
    /// Gives a reward to the player and returns it; nothing when it could not be stored.
    static std::optional<BonusData> acquireBonus();

  private:
    int bonusTermSec = 0;
    Listener secTickListener;
};

}  // namespace dov
