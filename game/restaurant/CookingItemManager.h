#pragma once

#include <string>
#include <vector>

#include "engine/base/Instance.h"
#include "game/core/tables/Catalogue.h"
#include "game/restaurant/CookingGenre.h"
#include "game/restaurant/CookingItem.h"

namespace dov {

/// The player's cookware, one piece for each genre. What it hands out stays valid as long as the game runs.
class CookingItemManager : public Instance<CookingItemManager> {
  public:
    std::vector<CookingItem*> getCookingItems() { return items.all(); }
    /// Null when there is none with this number, which is also that of its genre.
    CookingItem* getCookingItem(int id) { return items.find(id); }

    /// Every genre but the first is welcomed once. Asking counts.
    static bool shouldShowNewCookingGenrePopup(CookingGenre genre);
    /// The setting that remembers it; empty for a genre without a welcome.
    static std::string getNewCookingGenreKey(CookingGenre genre);

  private:
    friend class Instance<CookingItemManager>;
    CookingItemManager();

    Catalogue<CookingItem> items;
};

}  // namespace dov
