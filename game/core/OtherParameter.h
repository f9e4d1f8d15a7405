#pragma once

#include "engine/base/Instance.h"

namespace dov {

#define GAME_PARAMETER(Name)                           \
  public:                                              \
    int get##Name() const { return value##Name; }      \
    void set##Name(int value) { value##Name = value; } \
                                                       \
  private:                                             \
    int value##Name = 0;

/// Balance values that don't belong to a single feature.
class OtherParameter : public Instance<OtherParameter> {
    /// The price of a missing ticket, in dia.
    GAME_PARAMETER(TicketToDia)
    GAME_PARAMETER(HuntPointRecoverPrice)
    /// The reward for the first junk item of each kind, in dia.
    GAME_PARAMETER(FirstJunkItemBonusDiaNum)
    /// The dog's finds while the player is away: seconds for one find, and the most finds that are kept.
    GAME_PARAMETER(AutoBonusCheckInterval)
    GAME_PARAMETER(AutoBonusMaxSaveNum)
    /// The last rank. There, players get tickets each time they have gathered enough experience: how many,
    /// and how much experience.
    GAME_PARAMETER(StopLevel)
    GAME_PARAMETER(StopLevelBonusTicket)
    GAME_PARAMETER(StopLevelBonusNeedExp)
    /// The sparrow at home gives dia or a fever for watching a video: the weight and number of dia, and the
    /// weight of a fever.
    GAME_PARAMETER(SparrowBonusDiaPer)
    GAME_PARAMETER(SparrowBonusDiaNum)
    GAME_PARAMETER(SparrowBonusFeverPer)
    GAME_PARAMETER(HuntGameRetryDiaNum)
    GAME_PARAMETER(NewRecipeGetShareDiaNum)

  public:
    void initData();
    /// The price of missing tickets in dia. A negative number of tickets gives a negative price.
    int convertTicketToDia(int tickets) const;
};

#undef GAME_PARAMETER

}  // namespace dov
