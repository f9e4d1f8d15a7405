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
    void showAnimation(std::function<void()> closed) override;

  protected:
    bool initWithShopType(ShopType shelf, std::vector<Vec2> slots);

  private:
    void setShopSprites();

    ShopType type = ShopTypeNone;
    PagedGrid* pages = nullptr;
};

}  // namespace dov
