#pragma once

#include "engine/base/Geometry.h"

namespace dov {

class Node;

/// The level of goods that grow, around `middle`: a star for each of the first five, and beyond them one
/// star, moved sideways by `shift`, with the number. Nothing below level 1.
void addLevelStars(Node& parent, int level, Vec2 middle, float shift);

}  // namespace dov
