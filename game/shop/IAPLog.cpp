/*
 * Remembers each delivered product as a userdata row that outlives a restart, until the store has
 * been asked to consume it.
 */
#include "game/shop/IAPLog.h"

#include "game/core/save/SQLiteBase.h"
#include "game/shop/InAppPurchaseBridge.h"

namespace dov {
namespace {

std::string entryOf(const std::string& productId) { return "iap_unconsumed_" + productId; }

}  // namespace

void IAPLog::noteDelivery(const std::string& productId) {
    SQLiteBase("userdata").setValueForKey(entryOf(productId), 1);
    afterCommit([productId] { consume(productId); });
}

bool IAPLog::isDelivered(const std::string& productId) {
    return SQLiteBase("userdata").getValueForKey(entryOf(productId)) == 1;
}

bool IAPLog::consume(const std::string& productId) {
    // If the store can't be reached, the delete is skipped, so isDelivered stays true and
    // settleLastPurchase can try again.
    return InAppPurchaseBridge::requestConsuming(productId) &&
           SQLiteBase::write("delete from userdata where key=?", entryOf(productId));
}

}  // namespace dov
