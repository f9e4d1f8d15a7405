#pragma once

#include <string>
#include <vector>

#include "engine/base/Instance.h"

namespace dov {

class MasterColumns;

/// The presents for a new player's first days: the next one comes on the first visit after 8 in the morning,
/// until all were taken.
class LoginBonusManager : public Instance<LoginBonusManager> {
  public:
    struct LoginBonus {
        int day = 0;
        int rewardDiaNum = 0;
        int rewardTicketNum = 0;
        int rewardCoinNum = 0;
        int rewardFoodId = 0;
        int rewardFoodNum = 0;
        int rewardRedcowNum = 0;
        void read(MasterColumns& columns);
    };

    static const std::vector<LoginBonus>& getLoginBonusArray();
    static bool canGetLoginBonus();
    /// The next present; null after the last one.
    static const LoginBonus* getLoginBonusData();
    /// Gives it to the player and answers it; null when it isn't time, or it could not be stored.
    static const LoginBonus* acquireLoginBonus();
    /// Whether the mole may come in the morning: always, so far, since it would stay away from the eighth
    /// present on.
    static bool didGetAllLoginBonus();
    static void enableForDebug();
};

}  // namespace dov
