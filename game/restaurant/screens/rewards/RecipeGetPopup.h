#pragma once

#include <string>

#include "game/ui/PopupBaseLayer.h"

namespace dov {

class NineSlice;

/// Shows a recipe that the player has just been given. The callback of `show` or `showOn` runs once, when the
/// popup begins to close.
class RecipeGetPopup : public Made<RecipeGetPopup, PopupBaseLayer> {
  public:
    /// An empty `title` stands for the usual one. False for an unknown recipe.
    bool init(int recipeId, const std::string& title = {});
    void showWithCallback(std::function<void()> closed) { showAnimation(std::move(closed)); }

  protected:
    /// The layout values in which the popups differ.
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
