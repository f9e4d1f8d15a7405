#include "game/shop/ShopContent.h"

#include "engine/base/Format.h"
#include "engine/base/Log.h"
#include "game/app/GATracker.h"
#include "game/core/UserData.h"
#include "game/core/save/Transaction.h"
#include "game/shop/DiaPayment.h"
#include "game/shop/Events.h"

namespace dov {
namespace {

/// The name of a shelf in analytics; empty for the shelves after the redcows.
const char* kindOf(ShopType type) {
    constexpr const char* kinds[] = {"",       "food",  "hunt_item", "trap_item", "cooking_item",
                                     "recipe", "redcow"};
    return type < std::size(kinds) ? kinds[type] : "";
}

void trackShopConsume(ShopType type, int paid) {
    GATracker::trackEvent(GATracker::Category::coinConsume, kindOf(type), kindOf(type), paid);
}

}  // namespace

bool ShopContent::getIsLocked() const { return UserData::getInstance()->getRank() < unlockLevel; }

bool ShopContent::isOnShelf() const {
    return !isLeftOut && (!isWorldMode || UserData::getInstance()->isWorldModeOn());
}

void ShopContent::leaveOut(const char* table) {
    isLeftOut = true;
    // This is no error: the goods may be held back for a later release.
    log::warning(format("%s: skipped id %d, which refers to nothing that can be sold", table, id));
}

bool ShopContent::canBuy() const { return isPaidInDia() || UserData::getInstance()->getCoin() >= getPrice(); }

bool ShopContent::purchase() const {
    return transaction([this] {
        const int paid = getPrice();  // read first, because a new level changes the price
        if (!isForSale() || !(isPaidInDia() ? redeemPaidDia(paid) : canBuy()) || !handOver()) return false;
        if (!isPaidInDia()) UserData::getInstance()->useCoin(paid);
        afterCommit([this, paid] {
            events::shopAfterBuy.send();
            trackShopConsume(getShopType(), paid);
        });
        return true;
    });
}

std::string ShopContent::getPicture(const char* size) const { return format(picture, size, contentId); }

}  // namespace dov
