/*
 * Loads layout files as property trees and turns their entries into points and boxes with whole
 * coordinates.
 */
#include "game/core/tables/Layout.h"

#include <cmath>

#include "engine/base/Log.h"
#include "engine/io/Files.h"
#include "engine/io/Json.h"

namespace dov::layout {
namespace {

float side(const Property& value, const char* name) {
    // Cuts towards zero on both sides of it: 12.7 becomes 12 and -12.7 becomes -12.
    return static_cast<float>(std::trunc(value[name].number()));
}

}  // namespace

Property read(const std::string& file) {
    Property layout = json::parse(files::read(file));
    // The result is returned even then, so callers need no error path.
    if (!layout.isMap()) log::errorOnce("Missing or broken layout: " + file);
    return layout;
}

Vec2 point(const Property& value) { return {side(value, "x"), side(value, "y")}; }

Rect box(const Property& value) { return {point(value), Size{side(value, "w"), side(value, "h")}}; }

}  // namespace dov::layout
