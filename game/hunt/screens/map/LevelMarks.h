#pragma once

#include <string>

#include "engine/base/Geometry.h"

namespace dov {

class Node;

/// Shows the level of a tool around a point: a mark for each level up to five, then one mark and the number.
void addLevelMarks(Node* parent, int level, const std::string& markFile, Vec2 at);

}  // namespace dov
