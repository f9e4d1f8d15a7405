#pragma once

#include <optional>

#include "engine/base/Instance.h"
#include "game/home/BonusBase.h"

namespace dov {

/// What the mole digs up once a day, from 8 in the morning: dia, tickets or a food, by the player's rank.
class MorningBonusManager : public Instance<MorningBonusManager>, public BonusBase {
  public:
    // Every other item id is a food.
    static constexpr int dia = 0;
    static constexpr int ticket = 10000;

    void initData();

    /// Whether the mole may come now. The first call schedules its first visit for the next morning.
    bool checkMorningBonus();
    /// Gives the present to the player and returns it; nothing when it could not be stored.
    std::optional<BonusData> acquireMorningBonus();
    void setBonusForDebug();
};

}  // namespace dov
