#pragma once

#include <string>

namespace dov {

/// The pages on the game's own host that can be read inside the game.
enum class WebPage { Commercial, Privacy = 1, Terms = 2, License = 3, Credit = 4, Help = 5 };

std::string getURL(WebPage page);

}  // namespace dov
