#pragma once

#include <string>
#include <utility>
#include <vector>

#include "engine/io/PropertyList.h"

namespace dov::json {

/// Returns an empty value for anything that is not JSON; never throws. Ignores what follows the value.
/// Numbers become doubles.
Property parse(const std::string& text);

/// Writes without white space, the members of an object in the order of their names, and "/" as "\/". An
/// empty value and a number that JSON can't hold become null.
std::string write(const Property& value);
/// Writes an object of strings in the given order: `json::writeTexts({{"key", key}, {"at", now}})`.
std::string writeTexts(const std::vector<std::pair<std::string, std::string>>& members);

}  // namespace dov::json
