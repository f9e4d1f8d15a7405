#pragma once

#include <string>

#include "engine/base/Geometry.h"
#include "engine/io/PropertyList.h"

namespace dov::layout {

// Reads positions from the pack's layout files, in whole design points; fractions are cut off.

/// The content of a layout file. A missing or broken one is an error of the asset pack: it is logged, and all
/// its positions are (0, 0).
Property read(const std::string& file);
/// Converts {"x": …, "y": …}.
Vec2 point(const Property& value);
/// Converts {"x": …, "y": …, "w": …, "h": …}.
Rect box(const Property& value);

}  // namespace dov::layout
