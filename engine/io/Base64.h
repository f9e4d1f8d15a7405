#pragma once

#include <optional>
#include <string>

namespace dov::base64 {

/// The result has padding and no line breaks.
std::string encode(const std::string& bytes);
/// Returns nothing if the text is invalid.
std::optional<std::string> decode(const std::string& text);

}  // namespace dov::base64
