#pragma once

#include <string>

#include "engine/graphics/Texture.h"

/// The frames of sprite sheets (.plist with its .png), by name. Character animations look for their pictures
/// here first.
namespace dov::frames {

bool add(const std::string& plist);
void remove(const std::string& plist);
ref<Picture> get(const std::string& name);
void clear();

}  // namespace dov::frames
