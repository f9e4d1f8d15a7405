#pragma once

#include <functional>
#include <string>

namespace dov {

/// Runs `work` and takes the price in dia, in one transaction. Returns false, and changes nothing, if there
/// are too few dia or `work` returns false. `action` and `label` are for analytics.
bool payWithDia(int price, const std::string& action, const std::string& label,
                const std::function<bool()>& work);

/// For work that must never be done unpaid: claims a part of the price of the running `payWithDia`. False if
/// none is running, or if less than `price` is left of it.
[[nodiscard]] bool redeemPaidDia(int price);

}  // namespace dov
