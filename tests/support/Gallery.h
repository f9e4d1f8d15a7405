#pragma once

#include <functional>
#include <string>

#include "engine/scene/Node.h"

/// Registers a screen or popup, made with sample data, for the gallery's tests: it must open and close
/// without an error or a left-over node, and its texts must fit in both window shapes. `./check --pictures`
/// draws it. Put it beside the other tests of that screen:
///
///     GALLERY("coin_get", [] { return CoinGetPopup::create("コイン", "100"); })
///
/// For a longer opening animation, add its seconds after the maker.
#define GALLERY(name, ...)                                       \
    static const bool DOV_GALLERY_NAME(galleryEntry, __LINE__) = \
        dov::gallery::add(name, __FILE__, __LINE__, __VA_ARGS__);
#define DOV_GALLERY_NAME(a, b) DOV_GALLERY_JOIN(a, b)
#define DOV_GALLERY_JOIN(a, b) a##b

namespace dov::gallery {

/// Creates a node, layer, popup or scene.
using Maker = std::function<ref<Node>()>;
/// Long enough for most popups to open.
inline constexpr double openingSeconds = 1.5;
bool add(const char* name, const char* file, int line, Maker make, double seconds = openingSeconds);

}  // namespace dov::gallery
