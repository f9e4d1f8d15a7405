#pragma once

#include <vector>

namespace dov {

class MasterColumns;

/// The presents for a new player's first days. When one was taken, the next one is available from 8 in the
/// morning.
class LoginBonusManager {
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
    /// Gives the next present to the player and returns it. Null if none is due or the save failed.
    static const LoginBonus* acquireLoginBonus();
    /// Asked before the mole's first visit. Despite its name, true until eight presents are taken; there are
    /// only seven, so it is always true.
    static bool didGetAllLoginBonus();
    static void enableForDebug();
};

}  // namespace dov
