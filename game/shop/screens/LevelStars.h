#pragma once

#include "engine/base/Geometry.h"

namespace dov {

class Node;

/// Shows the level of goods around `middle`: a star for each level up to five, and beyond that one star,
/// moved sideways by `shift`, with the number.
void addLevelStars(Node& parent, int level, Vec2 middle, float shift);

}  // namespace dov
