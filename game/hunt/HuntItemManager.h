#pragma once

#include <vector>

#include "engine/base/Instance.h"
#include "game/core/tables/Catalogue.h"
#include "game/hunt/HuntItem.h"

namespace dov {

/// All hunt items. Pointers stay valid until the game restarts.
class HuntItemManager : public Instance<HuntItemManager> {
  public:
    std::vector<HuntItem*> getAllResources() { return items.all(); }
    HuntItem* getHuntItem(int id) { return items.find(id); }
    static int getUnlockedCount() { return SQLiteBase::value<int>(0, "select count(*) from hunt_items"); }

  private:
    friend class Instance<HuntItemManager>;
    HuntItemManager();

    Catalogue<HuntItem> items;
};

}  // namespace dov
