#pragma once

#include <vector>

#include "engine/base/Instance.h"
#include "game/core/RandManager.h"
#include "game/core/tables/Catalogue.h"
#include "game/home/JunkItem.h"

namespace dov {

/// All kinds of junk items. Returned pointers are valid until the game restarts.
class JunkItemManager : public Instance<JunkItemManager> {
  public:
    std::vector<JunkItem*> getAllResources() { return items.all(); }
    JunkItem* getJunkItem(int id) { return items.find(id); }
    // What the dog finds when it is sent out, and when it gathers by itself or in a fever; null when there
    // are none at all.
    JunkItem* getJunkItemRandomly() { return draw(&JunkItem::getFreq); }
    JunkItem* getJunkItemRandomlyForAutoBonus() { return draw(&JunkItem::getFreqAuto); }
    /// How many kinds the player ever had.
    static int getUnlockedCount() { return SQLiteBase::value<int>(0, "select count(*) from junk_items"); }

  private:
    friend class Instance<JunkItemManager>;
    JunkItemManager();

    JunkItem* draw(int (JunkItem::*weight)() const) {
        const std::vector<JunkItem*> all = items.all();
        JunkItem* const* drawn = RandManager::getInstance()->draw(all, weight);
        return drawn ? *drawn : nullptr;
    }

    Catalogue<JunkItem> items;
};

}  // namespace dov
