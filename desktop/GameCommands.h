#pragma once

#include <vector>

#include "desktop/automation/ScriptCommand.h"

namespace dov {

/// The script commands that use the save or the simulated phone.
std::vector<ScriptCommand> gameCommands();

/// Turns a new save into that of a prepared player (see PreparedPlayer.h), before the game starts. Returns an
/// error message, or an empty string on success.
std::string beginAsPlayer(const std::string& name);

}  // namespace dov
