#pragma once

#include "engine/graphics/Texture.h"

/// A picture of the pack has its size as soon as it is asked for, and its pixels some frames later: building
/// a scene decodes nothing, and the fade into it hides the wait. Only the canvas needs to know.
namespace dov::pictures {

inline bool isLoading(const Picture& picture) { return picture.texture()->width() == 0; }
/// For a picture that has to be drawn now. A file that turns out broken is reported and stays "loading".
void finishLoading(const std::string& path);

}  // namespace dov::pictures
