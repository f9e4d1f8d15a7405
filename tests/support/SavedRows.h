#pragma once

#include <string>

namespace dov {

/// Every row of the save.
std::string savedRows();

}  // namespace dov
