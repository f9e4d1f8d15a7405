#pragma once

#include "game/ui/PictureMessagePopup.h"

namespace dov {

/// Shows the dia, coins or tickets that an achievement has paid.
class AchievementRewardPopup final : public Made<AchievementRewardPopup, PictureMessagePopup> {
  public:
    enum RewardType { RewardTypeDia, RewardTypeCoin, RewardTypeTicket };
    bool init(int amount, RewardType type);
};

}  // namespace dov
