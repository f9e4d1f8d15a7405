#pragma once

#include <string>

namespace dov {

/// The text of the strings file for a key, or the default where the file has none. Every text that a player
/// sees goes through here; texts with places are filled with `format`.
std::string LocalizedString(const std::string& key, const std::string& defaultText);

/// The next lookup reads the file again.
void PurgeLocalizedStringCache();

}  // namespace dov
