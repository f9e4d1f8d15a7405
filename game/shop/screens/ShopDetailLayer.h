#pragma once

#include <vector>

#include "game/shop/ShopContent.h"
#include "game/ui/PopupBaseLayer.h"

namespace dov {

class PagedGrid;

/// The goods of one shelf, on pages to leaf through. Opening the popup removes the shelf's NEW mark.
class ShopDetailLayer : public Made<ShopDetailLayer, PopupBaseLayer> {
  public:
    /// Shows four cells to a page.
    bool init(ShopType shelf);

  protected:
    bool initWithShopType(ShopType shelf, std::vector<Vec2> slots);
    void didShownAlert() override;

  private:
    void setShopSprites();

    ShopType type = ShopTypeNone;
    PagedGrid* pages = nullptr;
};

}  // namespace dov
