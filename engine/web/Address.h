#pragma once

#include <string>

namespace dov::web {

/// Resolves a link on the page `base` to a full URL. Empty if that is neither http nor https.
std::string resolve(const std::string& base, const std::string& link);
/// Whether both are http or https URLs with the same scheme, host and port.
bool isSameOrigin(const std::string& a, const std::string& b);

}  // namespace dov::web
