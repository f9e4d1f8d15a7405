#pragma once

#include <string>
#include <vector>

#include "engine/base/Instance.h"
#include "game/restaurant/CookingGenre.h"
#include "game/restaurant/CookingItem.h"

namespace dov {

/// The player's cookware, one piece for each genre. What it hands out stays valid as long as the game runs.
class CookingItemManager : public Instance<CookingItemManager> {
  public:
    void initData();
    std::vector<CookingItem*> getCookingItems();
    /// Null when there is none with this number, which is also that of its genre.
    CookingItem* getCookingItem(int id);

    /// Every genre but the first is welcomed once. Asking counts.
    static bool shouldShowNewCookingGenrePopup(CookingGenre genre);
    /// The setting that remembers it; empty for a genre without a welcome.
    static std::string getNewCookingGenreKey(CookingGenre genre);

  private:
    std::vector<CookingItem> items;  // never grows after it was filled
};

}  // namespace dov
