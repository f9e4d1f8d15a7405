#pragma once

#include <vector>

#include "desktop/automation/ScriptCommand.h"

namespace dov {

/// The script commands that need the game's save or the phone.
std::vector<ScriptCommand> gameCommands();

/// Turns the save into that of a prepared player, before the game starts. Returns an error message, or an
/// empty string on success. Refuses a folder that already contains a save.
std::string beginAsPlayer(const std::string& name);

}  // namespace dov
