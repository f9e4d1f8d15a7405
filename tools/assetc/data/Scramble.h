#pragma once

#include <string>

namespace dov {

/// The bytes mixed with the build's asset key, as the game's loader takes them apart again.
std::string scrambled(std::string text);

/// Scrambled files lie under the digest of the name that the game knows them by.
std::string masterDataPath(const std::string& name);
std::string stagePath(const std::string& stage);
std::string shareTextPath();
std::string seedPath();

}  // namespace dov
