#pragma once

#include "engine/graphics/Texture.h"

/// Packaged pictures load asynchronously: their size is known at once, and the pixels arrive some frames
/// later. So building a scene decodes none of them, and the fade into it hides the wait.
namespace dov::pictures {

inline bool isLoading(const Picture& picture) { return picture.texture()->width() == 0; }
/// Gives a loading picture its pixels now. If the file is damaged, logs an error, and the picture stays
/// without pixels.
void finishLoading(const std::string& path);

}  // namespace dov::pictures
