#pragma once

#include <string>
#include <vector>

#include "engine/event/Event.h"
#include "engine/graphics/Texture.h"

/// The cache of the pictures that were loaded from files.
namespace dov::pictures {

/// Returns null for a missing file and logs the error once.
ref<Picture> get(const std::string& file);
/// Decodes the pictures on worker threads and uploads them in the next frames, so that a later `get` finds
/// them ready.
void preload(const std::vector<std::string>& files);
/// Call this after a file was rewritten, for example a screenshot.
void forget(const std::string& file);
void purge();
/// Called when a scene has left. While the textures exceed the budget, releases unused ones, least recently
/// used first. Where only a few pictures keep an old atlas page alive, they move to a new one.
void trim(size_t budget = size_t{128} << 20);
/// Sent before `trim` releases anything, so that caches can release their pictures first.
inline constinit Event<> overBudget{"PicturesOverBudget"};
void clear();
/// The white picture that plain colours are drawn with.
const ref<Picture>& white();

}  // namespace dov::pictures
