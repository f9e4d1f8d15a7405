/*
 * Reads what the player owns of either currency and makes the trade as one transaction.
 */
#include "game/event/DiaExchangeManager.h"

#include "game/core/UserData.h"

namespace dov {

int DiaExchangeManager::getOwnNum(Type type) {
    const UserData& player = *UserData::getInstance();
    return type == ticket ? player.getTicket() : player.getCoin();
}

bool DiaExchangeManager::exchange(Type type) {
    return transaction([&] {
        if (!canExchange(type)) return false;
        UserData& player = *UserData::getInstance();
        player.increaseDia(diaPerTrade, true);
        const int price = getPrice(type);
        // The dia are already added here, so a failed payment or a failed end of the visit must
        // return false for the transaction to undo them.
        return (type == ticket ? player.useTicket(price) : player.useCoinOnlyAnimationCoin(price)) &&
               updateNextAppearTime();
    });
}

}  // namespace dov
