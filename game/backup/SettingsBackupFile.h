#pragma once

#include <map>
#include <optional>
#include <string>

#include "engine/io/Settings.h"

/// The file for the settings in a backup: a property list of keys and values.
namespace dov::settingsBackupFile {

enum class Type { integer = 1, boolean = 2, singleReal = 3, doubleReal = 4, text = 5 };
using Keys = std::map<std::string, Type>;
using Values = std::map<std::string, Settings::Value>;

std::string write(const Values& values);
/// Reads only listed keys whose value has the listed type, because the file comes from outside. Null when the
/// text is no such file.
std::optional<Values> read(const std::string& file, const Keys& listed);

}  // namespace dov::settingsBackupFile
