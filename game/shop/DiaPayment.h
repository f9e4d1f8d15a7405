#pragma once

#include <functional>
#include <string>

namespace dov {

/// Spends dia for something: both `work` and the payment are done, or neither is. False when there are too
/// few dia or the work returns false. `action` and `label` go to the reports.
bool payWithDia(int price, const std::string& action, const std::string& label,
                const std::function<bool()>& work);

/// For work that must never be done unpaid: uses up so many dia of the `payWithDia` that is running. False
/// outside of one, and when less than that is left of its price.
[[nodiscard]] bool redeemPaidDia(int price);

}  // namespace dov
