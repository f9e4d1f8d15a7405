#pragma once

#include <string>

#include "game/ui/Kit.h"

namespace dov::kit {

/// A nickname. If the game's font lacks some of its characters, it uses the system's, without spacing.
Label* memberName(Node* parent, const std::string& name, Vec2 at, const TextLook& look);

}  // namespace dov::kit
