#pragma once

#include <vector>

#include "engine/graphics/Sprite.h"
#include "game/restaurant/CookingGenre.h"

namespace dov {

class Menu;
class ToggleItem;

/// The bar below the stoves, with a button for each genre in which the player has a recipe. With a single
/// genre it is only a picture. A tap sends events::cookingTabTapped.
class CookingTab final : public Made<CookingTab, Sprite> {
  public:
    bool init(int genreCount, CookingGenre selected);

  private:
    struct Button {
        CookingGenre genre;
        ToggleItem* toggle;
        Node* newIcon;
        Node* badge;
    };
    void addButton(Menu& menu, CookingGenre genre);
    ref<Node> getOnSprite(CookingGenre genre) const;
    void tabTapped(CookingGenre genre);
    /// Selects the current genre's button. With `isOpened`, also removes the genre's mark for new recipes.
    void refresh(bool isOpened);

    int count = 1;
    CookingGenre currentGenre = CookingGenre::boil;
    std::vector<Button> buttons;
};

}  // namespace dov
