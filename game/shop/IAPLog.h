#pragma once

#include <string>

namespace dov {

/// The purchases whose goods are in the save while the store has not yet been told. Without it, a game that
/// is killed between the two would deliver again when the store offers the purchase at the next start.
///
/// The store names no order, only the product. So an entry is kept as briefly as possible: it must never be
/// taken for a later payment.
class IAPLog {
  public:
    /// Inside the transaction that delivers: enters the product, and consumes it after the commit.
    static void noteDelivery(const std::string& productId);
    static bool isDelivered(const std::string& productId);
    /// Tells the store, then removes the entry. False when the entry is still there.
    static bool consume(const std::string& productId);
};

}  // namespace dov
