#pragma once

#include <string>

namespace dov {

/// Lists the purchases that are delivered but not yet consumed in the store. Without this list, a game that
/// is killed between the two would deliver again when the store offers the purchase at the next start.
///
/// The store reports only the product, without an order id. So an entry is kept as briefly as possible, or a
/// later payment could be mistaken for the delivered one.
class IAPLog {
  public:
    /// Call this inside the transaction that delivers. The product is consumed after the commit.
    static void noteDelivery(const std::string& productId);
    static bool isDelivered(const std::string& productId);
    /// Consumes the purchase in the store, then removes the entry. False if the entry is still there.
    static bool consume(const std::string& productId);
};

}  // namespace dov
