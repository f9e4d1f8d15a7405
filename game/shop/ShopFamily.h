#pragma once

#include <vector>

#include "game/core/tables/MasterTable.h"

namespace dov {

/// All goods of one kind, in the order of their table.
template <class Goods>
class ShopFamily {
  public:
    /// The goods that the shop shows at present, including locked ones.
    static std::vector<const Goods*> getAllResources() {
        std::vector<const Goods*> found;
        for (const Goods& goods : masterTable<Goods>(Goods::table))
            if (goods.isOnShelf()) found.push_back(&goods);
        return found;
    }

  protected:
    /// Null when no visible goods have this id.
    static const Goods* find(int id) {
        for (const Goods* goods : getAllResources())
            if (goods->getId() == id) return goods;
        return nullptr;
    }
};

}  // namespace dov
