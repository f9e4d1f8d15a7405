#pragma once

#include <string>
#include <utility>

#include "engine/app/Application.h"

/// The settings of the simulated phone. phone-settings.txt lists them with their valid values, and ./play
/// --help prints that file.
namespace dov::phoneSettings {

/// Throws a std::runtime_error for an unknown name or an invalid value.
void check(const std::string& name, const std::string& value);
/// Splits NAME=VALUE and checks the name and the value.
std::pair<std::string, std::string> parse(const std::string& text);
/// Converts the value of "platform", the only setting that the engine keeps.
Platform toPlatform(const std::string& value);

}  // namespace dov::phoneSettings
