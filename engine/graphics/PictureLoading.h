#pragma once

#include "engine/graphics/Texture.h"

/// Packaged pictures load asynchronously: their size is known at once, and the pixels arrive some frames
/// later. So building a scene decodes none of them, and the fade into it hides the wait.
namespace dov::pictures {

inline bool isLoading(const Picture& picture) { return picture.texture()->width() == 0; }
/// Loads a picture that must be drawn now. If the file is damaged, logs an error and leaves the picture in
/// the loading state.
void finishLoading(const std::string& path);

}  // namespace dov::pictures
