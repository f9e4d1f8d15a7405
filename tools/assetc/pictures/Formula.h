#pragma once

#include <functional>
#include <string>

#include "tools/assetc/core/Report.h"

namespace dov {

using Lookup = std::function<std::string(const std::string& name)>;

/// Replaces the {formulas} of a text: a single name by its value, an expression with + - * / and brackets by
/// its result. A colour times a number below 1 is darker, above 1 paler.
std::string fillFormulas(const std::string& text, const Lookup& lookup, const Place& place);

}  // namespace dov
