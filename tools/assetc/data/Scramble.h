#pragma once

#include <string>

namespace dov {

/// XORs the text with the build's asset key, which the game's loader reverses.
std::string scrambled(std::string text);

/// Scrambled files are named by the MD5 digest of their original names.
std::string masterDataPath(const std::string& name);
std::string stagePath(const std::string& stage);
std::string shareTextPath();
std::string seedPath();

}  // namespace dov
