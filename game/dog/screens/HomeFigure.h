#pragma once

#include <array>
#include <functional>
#include <string>

#include "engine/base/Geometry.h"

namespace dov {
class SACBase;
}

/// Animations that chef and dog share in the home.
namespace dov::homeFigure {

/// Walks to the other of two spots, or to a random one if the figure is at neither.
void stroll(SACBase& figure, const std::array<Vec2, 2>& spots, float seconds, std::function<void()> arrived);
/// Shows a picture with a few words over the figure's head.
void say(SACBase& figure, const std::string& picture);

}  // namespace dov::homeFigure
