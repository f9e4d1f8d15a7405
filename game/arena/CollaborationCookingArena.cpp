/*
 * Gives each campaign exam its reward: the name of the costume voucher for the popup, and the
 * payment that CookingArena::clear() makes on a first pass.
 */
#include "game/arena/CollaborationCookingArena.h"

#include "game/core/UserDataExtra.h"

namespace dov {

std::string CollaborationCookingArena::getRewardName() const {
    if (id == forChefCostume) return "「シェフ君コラボ衣装」\n 引換券";
    if (id == forDogCostume) return "「てんちょーコラボ衣装」\n 引換券";
    // Reached for forDia, whose reward is dia and tickets and so has no name.
    return "";
}

bool CollaborationCookingArena::payReward() {
    switch (id) {
        case forChefCostume:
            return UserDataExtra::create()->acquireCollaboRewardTicket1();
        case forDia:
            return payDiaAndTickets();
        case forDogCostume:
            return UserDataExtra::create()->acquireCollaboRewardTicket2();
        default:
            return true;
    }
}

}  // namespace dov
