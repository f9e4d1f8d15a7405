#pragma once

#include <functional>
#include <string>

#include "engine/scene/Node.h"

/// Enters a screen or popup, made with sample data, into the list that the gallery's tests walk over: it
/// opens and closes without an error or a left-over node, its texts stay where they belong in both window
/// shapes, and
/// `./check --pictures` draws it. Write it beside the other tests of that screen:
///
///     GALLERY("coin_get", [] { return CoinGetPopup::create("コイン", "100"); })
///
/// What takes longer to come to rest names its seconds after the maker.
#define GALLERY(name, ...)                                       \
    static const bool DOV_GALLERY_NAME(galleryEntry, __LINE__) = \
        dov::gallery::add(name, __FILE__, __LINE__, __VA_ARGS__);
#define DOV_GALLERY_NAME(a, b) DOV_GALLERY_JOIN(a, b)
#define DOV_GALLERY_JOIN(a, b) a##b

namespace dov::gallery {

/// Makes a node, layer, popup or scene.
using Maker = std::function<ref<Node>()>;
/// What reward cards need, the slowest of the popups.
inline constexpr double openingSeconds = 1.5;
bool add(const char* name, const char* file, int line, Maker make, double seconds = openingSeconds);

}  // namespace dov::gallery
