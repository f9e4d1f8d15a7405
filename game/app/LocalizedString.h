#pragma once

#include <string>

namespace dov {

/// Returns the text for a key of the strings file, or the default if the key is missing. Use it for texts
/// that players see, and fill their placeholders with `format`.
std::string LocalizedString(const std::string& key, const std::string& defaultText);

/// Makes the next lookup read the strings file again.
void PurgeLocalizedStringCache();

}  // namespace dov
