#pragma once

#include <string>

#include "game/ui/Kit.h"

namespace dov::kit {

/// A nickname. One with characters that the game's font lacks is set in the system's, without the spacing.
Label* memberName(Node* parent, const std::string& name, Vec2 at, const TextLook& look);

}  // namespace dov::kit
