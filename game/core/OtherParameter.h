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

/// The numbers of the game's balance that belong to no single feature.
class OtherParameter : public Instance<OtherParameter> {
    /// Dia for each ticket that is missing.
    GAME_PARAMETER(TicketToDia)
    GAME_PARAMETER(HuntPointRecoverPrice)
    /// For the first treasure of a kind.
    GAME_PARAMETER(FirstJunkItemBonusDiaNum)
    /// Seconds for each time the dog gathers while the player is away, and how much it can keep.
    GAME_PARAMETER(AutoBonusCheckInterval)
    GAME_PARAMETER(AutoBonusMaxSaveNum)
    /// The last rank. Experience gathered there gives tickets.
    GAME_PARAMETER(StopLevel)
    GAME_PARAMETER(StopLevelBonusTicket)
    GAME_PARAMETER(StopLevelBonusNeedExp)
    /// The sparrow's video gives dia or a fever, by these weights.
    GAME_PARAMETER(SparrowBonusDiaPer)
    GAME_PARAMETER(SparrowBonusDiaNum)
    GAME_PARAMETER(SparrowBonusFeverPer)
    GAME_PARAMETER(HuntGameRetryDiaNum)
    GAME_PARAMETER(NewRecipeGetShareDiaNum)

  public:
    void initData();
    /// Less than 0 when more tickets are held than needed.
    int convertTicketToDia(int tickets) const;
};

#undef GAME_PARAMETER

}  // namespace dov
