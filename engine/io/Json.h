#pragma once

#include <string>

#include "engine/io/PropertyList.h"

namespace dov::json {

/// Answers an empty value for anything that is not JSON; never throws, whatever the bytes are. Numbers come
/// out as doubles.
Property parse(const std::string& text);

}  // namespace dov::json
