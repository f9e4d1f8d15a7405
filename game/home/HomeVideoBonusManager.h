#pragma once

#include <optional>

#include "engine/base/Instance.h"
#include "engine/event/Event.h"
#include "game/home/BonusBase.h"

namespace dov {

/// When the sparrow comes with its offer of a video, and what the player gets for watching it. It keeps a
/// pause between two visits, drawn once for each run of the game, and comes only so often in a day.
class HomeVideoBonusManager : public Instance<HomeVideoBonusManager> {
  public:
    using BonusData = BonusBase::BonusData;
    enum Reward { dia = 0, goldenBone = 1 };

    void initData();

    bool canGetBonus();
    /// Whether the pause since the last sparrow is over.
    bool didPastTerm() const;
    /// The player has tapped a sparrow: it counts as a visit, whatever the answer.
    static bool saveBonusHistory();

    static BonusData getBonusDataRandomly();
    /// Gives a reward to the player and returns it; nothing when it could not be stored.
    static std::optional<BonusData> acquireBonus();

  private:
    int bonusTermSec = 0;
    Listener secTickListener;
};

}  // namespace dov
