#pragma once

#include <string>

namespace dov {

/// The text for a key in the strings file, or the default if there is none. Every text that players see goes
/// through here; `format` fills its placeholders.
std::string LocalizedString(const std::string& key, const std::string& defaultText);

/// The next lookup reads the file again.
void PurgeLocalizedStringCache();

}  // namespace dov
