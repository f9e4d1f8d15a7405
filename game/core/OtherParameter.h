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
    /// Dia for each ticket that is missing.
    GAME_PARAMETER(TicketToDia)
    GAME_PARAMETER(HuntPointRecoverPrice)
    /// Dia for the first junk item of each kind.
    GAME_PARAMETER(FirstJunkItemBonusDiaNum)
    /// While the player is away: seconds for each of the dog's finds, and how many finds are kept.
    GAME_PARAMETER(AutoBonusCheckInterval)
    GAME_PARAMETER(AutoBonusMaxSaveNum)
    /// The last rank. Experience gathered there gives tickets.
    GAME_PARAMETER(StopLevel)
    GAME_PARAMETER(StopLevelBonusTicket)
    GAME_PARAMETER(StopLevelBonusNeedExp)
    /// The reward of the sparrow's video is dia or a fever: their weights, and the number of dia.
    GAME_PARAMETER(SparrowBonusDiaPer)
    GAME_PARAMETER(SparrowBonusDiaNum)
    GAME_PARAMETER(SparrowBonusFeverPer)
    GAME_PARAMETER(HuntGameRetryDiaNum)
    GAME_PARAMETER(NewRecipeGetShareDiaNum)

  public:
    void initData();
    /// Negative when `tickets` is, as for a player who has more than needed.
    int convertTicketToDia(int tickets) const;
};

#undef GAME_PARAMETER

}  // namespace dov
