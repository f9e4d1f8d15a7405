#pragma once

#include "engine/widget/Drawing.h"

namespace dov {

/// The soft shadow under a figure of that scale: as large as the box, with its middle at the box's x and y.
/// Null when the box has no width.
ref<Drawing> makeShadow(const Rect& box, float scale);

}  // namespace dov
