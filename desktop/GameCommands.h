#pragma once

#include <vector>

#include "desktop/automation/ScriptCommand.h"

namespace dov {

/// The commands of a script that the engine can't have, because they know the game's save or the phone.
std::vector<ScriptCommand> gameCommands();

/// Before the game starts: makes its save that of a prepared player. Returns why not, or an empty text. A
/// folder that holds a save is not even opened.
std::string beginAsPlayer(const std::string& name);

}  // namespace dov
