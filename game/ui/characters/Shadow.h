#pragma once

#include "engine/widget/Drawing.h"

namespace dov {

/// Creates the soft shadow under a figure, scaled like the figure. It is as large as the box, with its middle
/// at the box's x and y. Null if the box has no width.
ref<Drawing> makeShadow(const Rect& box, float scale);

}  // namespace dov
