#pragma once

namespace dov {

/// The four ways to cook. A dish, its recipe, the stoves for it and the cookware that helps belong to one.
enum class CookingGenre { boil = 1, roast = 2, process = 3, other = 4, all = 5 };

inline constexpr CookingGenre cookingGenres[] = {CookingGenre::boil, CookingGenre::roast,
                                                 CookingGenre::process, CookingGenre::other};

}  // namespace dov
