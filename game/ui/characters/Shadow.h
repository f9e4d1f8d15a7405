#pragma once

#include "engine/widget/Drawing.h"

namespace dov {

/// The soft shadow under a figure, as wide and high as the box and around its x and y. It is made for a
/// figure of the given scale. Nothing when the box has no width.
ref<Drawing> makeShadow(const Rect& box, float scale);

}  // namespace dov
