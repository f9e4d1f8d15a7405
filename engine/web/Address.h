#pragma once

#include <string>

/// Addresses of pages and of what they name.
namespace dov::web {

/// The full address that a link on the page `base` means. Empty when it is none of http or https.
std::string resolve(const std::string& base, const std::string& link);
/// Whether scheme, host and port are the same.
bool isSameOrigin(const std::string& a, const std::string& b);

}  // namespace dov::web
