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

/// Balance values without a table of their own.
class OtherParameter : public Instance<OtherParameter> {
    /// The price of a missing ticket, in dia.
    GAME_PARAMETER(TicketToDia)
    GAME_PARAMETER(HuntPointRecoverPrice)
    /// The reward in dia for the first junk item of each kind.
    GAME_PARAMETER(FirstJunkItemBonusDiaNum)
    /// The dog's finds while the player is away: seconds for one find, and the most items that are kept.
    GAME_PARAMETER(AutoBonusCheckInterval)
    GAME_PARAMETER(AutoBonusMaxSaveNum)
    /// The last rank. Players who have taken the final goal's reward get this many tickets for this much
    /// experience, again and again.
    GAME_PARAMETER(StopLevel)
    GAME_PARAMETER(StopLevelBonusTicket)
    GAME_PARAMETER(StopLevelBonusNeedExp)
    /// The sparrow's reward for watching a video is dia or a fever: weight and number of dia, weight of a
    /// fever.
    GAME_PARAMETER(SparrowBonusDiaPer)
    GAME_PARAMETER(SparrowBonusDiaNum)
    GAME_PARAMETER(SparrowBonusFeverPer)
    GAME_PARAMETER(HuntGameRetryDiaNum)
    GAME_PARAMETER(NewRecipeGetShareDiaNum)

  public:
    void initData();
    /// The price of missing tickets, in dia. Negative if `tickets` is.
    int convertTicketToDia(int tickets) const;
};

#undef GAME_PARAMETER

}  // namespace dov
