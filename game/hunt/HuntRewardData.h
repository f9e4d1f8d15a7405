#pragma once

#include <string>

#include "engine/base/Ref.h"

namespace dov {

#define REWARD_VALUE(Type, Name)                               \
  public:                                                      \
    const Type& get##Name() const { return value##Name; }      \
    void set##Name(const Type& value) { value##Name = value; } \
                                                               \
  private:                                                     \
    Type value##Name{};

/// The reward of a hunt with its bonuses, for display only: it has already been paid.
class HuntRewardData : public Made<HuntRewardData, Ref> {
    /// The id of the food, or of the visitor's recipe.
    REWARD_VALUE(int, ItemId)
    REWARD_VALUE(std::string, Name)

    REWARD_VALUE(int, BaseNum)
    /// The bonus for a won chase.
    REWARD_VALUE(int, SuccessNum)
    REWARD_VALUE(int, BigBonus)
    REWARD_VALUE(int, HuntItemBonus)
    REWARD_VALUE(int, PairHuntBonus)
    REWARD_VALUE(int, CostumeBonusForVege)
    REWARD_VALUE(int, CostumeBonusForSlowHunt)
    REWARD_VALUE(int, CostumeBonusForQuickHunt)

    // Set only for a caught animal.
    REWARD_VALUE(int, TargetId)
    /// In hundredths of a kilogram.
    REWARD_VALUE(int, Weight)
    REWARD_VALUE(bool, IsBigHunt)
    /// The recipe that comes with the first catch of an animal in a hunt, otherwise 0.
    REWARD_VALUE(int, RewardRecipeId)

  public:
    bool init() { return true; }

    int getAllNum() const {
        return valueBaseNum + valueSuccessNum + valueBigBonus + valueHuntItemBonus + valuePairHuntBonus +
               valueCostumeBonusForVege + valueCostumeBonusForSlowHunt + valueCostumeBonusForQuickHunt;
    }
};

#undef REWARD_VALUE

}  // namespace dov
