#pragma once

#include <vector>

#include "desktop/automation/ScriptCommand.h"

namespace dov {

/// The script commands that use the save or the simulated phone.
std::vector<ScriptCommand> gameCommands();

/// Gives the progress of a prepared player (see PreparedPlayer.h) to a new save, before the game starts.
/// Refuses a folder that already contains a save. Returns an error message, or an empty string on success.
std::string beginAsPlayer(const std::string& name);

}  // namespace dov
