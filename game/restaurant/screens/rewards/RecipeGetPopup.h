#pragma once

#include <string>

#include "game/ui/PopupBaseLayer.h"

namespace dov {

class NineSlice;

/// Shows a recipe that the player has just been given. The callback of `show` or `showOn` runs once, as it
/// begins to close.
class RecipeGetPopup : public Made<RecipeGetPopup, PopupBaseLayer> {
  public:
    /// Without a title it has its own. No popup for an unknown recipe.
    bool init(int recipeId, const std::string& title = {});
    void showWithCallback(std::function<void()> closed) { showAnimation(std::move(closed)); }

  protected:
    /// Title, name and dish hang from the panel's upper edge; the rest differs.
    struct Layout {
        float height;
        float boxHeight;
        float boxY;
        float okY;
    };
    bool init(int recipeId, const std::string& title, const std::string& message, const Layout& layout);

    NineSlice* panel = nullptr;
};

}  // namespace dov
