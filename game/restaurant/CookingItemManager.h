#pragma once

#include <string>
#include <vector>

#include "engine/base/Instance.h"
#include "game/core/tables/Catalogue.h"
#include "game/restaurant/CookingGenre.h"
#include "game/restaurant/CookingItem.h"

namespace dov {

/// The player's cookware, one piece for each genre. Returned pointers never expire.
class CookingItemManager : public Instance<CookingItemManager> {
  public:
    std::vector<CookingItem*> getCookingItems() { return items.all(); }
    /// Null when there is none with this number, which is also that of its genre.
    CookingItem* getCookingItem(int id) { return items.find(id); }

    /// True once for every genre except the first: the call itself is remembered.
    static bool shouldShowNewCookingGenrePopup(CookingGenre genre);
    /// The settings key for this; empty for a genre without a popup.
    static std::string getNewCookingGenreKey(CookingGenre genre);

  private:
    friend class Instance<CookingItemManager>;
    CookingItemManager();

    Catalogue<CookingItem> items;
};

}  // namespace dov
