#pragma once

#include <functional>
#include <string>

namespace dov {

/// Spends dia for something: both `deed` and the payment are done, or neither is. False when there are too
/// few dia or the deed says no. The last two words go to the reports.
bool payWithDia(int price, const std::string& action, const std::string& label,
                const std::function<bool()>& deed);

}  // namespace dov
