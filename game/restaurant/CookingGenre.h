#pragma once

namespace dov {

/// The four ways to cook. Each dish, recipe, stove and piece of cookware belongs to one of them.
enum class CookingGenre { boil = 1, roast = 2, process = 3, other = 4, all = 5 };

inline constexpr CookingGenre cookingGenres[] = {CookingGenre::boil, CookingGenre::roast,
                                                 CookingGenre::process, CookingGenre::other};

}  // namespace dov
