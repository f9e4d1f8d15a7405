#pragma once

#include "engine/widget/Drawing.h"

namespace dov {

/// Creates the soft shadow under a figure of that scale. Its size is that of the box times the scale, and its
/// middle is at the box's x and y. Null if the box has no width.
ref<Drawing> makeShadow(const Rect& box, float scale);

}  // namespace dov
