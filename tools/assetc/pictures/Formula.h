#pragma once

#include <functional>
#include <string>

#include "tools/assetc/core/Report.h"

namespace dov {

/// Gives the text of a name that stands in a formula.
using Lookup = std::function<std::string(const std::string& name)>;

/// Fills the {formulas} of a text: a name alone becomes its value, everything else is reckoned with + - * /
/// and brackets. A colour times a number below 1 is darker, above 1 paler.
std::string fillFormulas(const std::string& text, const Lookup& lookup, const Place& place);

}  // namespace dov
