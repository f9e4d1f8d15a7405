#pragma once

#include <string>

namespace dov {

std::string savedRows();

}  // namespace dov
