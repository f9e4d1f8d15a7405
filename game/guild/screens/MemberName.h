#pragma once

#include <string>

#include "game/ui/Kit.h"

namespace dov::kit {

/// Adds a label with a nickname. If the game's font lacks some characters, the fallback font is used, without
/// letter spacing.
Label* memberName(Node* parent, const std::string& name, Vec2 at, const TextLook& look);

}  // namespace dov::kit
