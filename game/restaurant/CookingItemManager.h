#pragma once

#include <string>
#include <vector>

#include "engine/base/Instance.h"
#include "game/core/tables/Catalogue.h"
#include "game/restaurant/CookingGenre.h"
#include "game/restaurant/CookingItem.h"

namespace dov {

/// The player's cookware, one piece for each genre. Pointers stay valid until the game restarts.
class CookingItemManager : public Instance<CookingItemManager> {
  public:
    std::vector<CookingItem*> getCookingItems() { return items.all(); }
    /// The cookware of the genre with this number; null when there is none.
    CookingItem* getCookingItem(int id) { return items.find(id); }

    /// True at the first call for each genre, but never for boiling, the first one.
    static bool shouldShowNewCookingGenrePopup(CookingGenre genre);
    /// The settings key that stores whether the popup is still to come; empty for a genre without one.
    static std::string getNewCookingGenreKey(CookingGenre genre);

  private:
    friend class Instance<CookingItemManager>;
    CookingItemManager();

    Catalogue<CookingItem> items;
};

}  // namespace dov
