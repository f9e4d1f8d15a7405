#pragma once

#include <array>
#include <functional>
#include <string>

#include "engine/base/Geometry.h"

namespace dov {
class SACBase;
}

/// What chef and dog do alike in the home.
namespace dov::homeFigure {

/// Walks to the one of its two spots where it does not stand, or to either when it stands on neither.
void stroll(SACBase& figure, const std::array<Vec2, 2>& spots, float seconds, std::function<void()> arrived);
/// A picture with a few words rises over its head and fades.
void say(SACBase& figure, const std::string& picture);

}  // namespace dov::homeFigure
