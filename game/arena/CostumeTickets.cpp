/*
 * Exchanges at most one voucher per call, trying the first before the second. Marking the voucher
 * as used and buying its costume share one transaction, so neither is stored without the other.
 */
#include "game/arena/CostumeTickets.h"

#include "game/core/CostumeManager.h"
#include "game/core/UserDataExtra.h"

namespace dov {
namespace {

constexpr int costumeOfTicket1 = 3;
constexpr int costumeOfTicket2 = 4;

}  // namespace

const Costume* exchangeCostumeTicket() {
    const ref<UserDataExtra> player = UserDataExtra::create();
    Costume* const first = CostumeManager::getInstance()->getCostume(costumeOfTicket1);
    Costume* const second = CostumeManager::getInstance()->getCostume(costumeOfTicket2);
    Costume* given = nullptr;
    const bool isStored = transaction([&] {
        if (first && player->hasCollaboRewardTicket1() && !player->didUseCollaboRewardTicket1()) {
            given = first;
            player->useCollaboRewardTicket1();
        } else if (second && player->hasCollaboRewardTicket2() && !player->didUseCollaboRewardTicket2()) {
            given = second;
            player->useCollaboRewardTicket2();
        }
        // False if no voucher applies or the costume cannot be bought; the voucher then stays
        // unused.
        return given && given->buy();
    });
    // A failed purchase leaves `given` set, so only isStored tells whether the exchange took
    // place.
    return isStored ? given : nullptr;
}

}  // namespace dov
