#pragma once

#include <string>
#include <utility>

#include "engine/app/Application.h"

/// The settings of the simulated phone. phone-settings.txt declares them with their values, and ./play --help
/// prints that file.
namespace dov::phoneSettings {

/// Throws a std::runtime_error that names the valid values.
void check(const std::string& name, const std::string& value);
/// Splits NAME=VALUE and checks both.
std::pair<std::string, std::string> parse(const std::string& text);
/// The value of the setting "platform", which the engine keeps; all others belong to the Java side.
Platform toPlatform(const std::string& value);

}  // namespace dov::phoneSettings
