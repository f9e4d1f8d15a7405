#pragma once

#include <functional>
#include <string>

#include "game/ui/TouchableSprite.h"

namespace dov {

class ShopBuyLayer;
class ShopContent;

/// The cell of one item on a shelf: name, picture, description, and the lock, the price or a note that it is
/// bought. The cell rebuilds itself after every purchase. A tap on an item for sale opens the buy popup,
/// unless it costs more coins than the player has.
class ShopSprite : public Made<ShopSprite, TouchableScale9Sprite> {
  public:
    void onTouchEnded(const Touch& touch) override;

  protected:
    struct Look {
        Vec2 pictureAt{114, 179};
        float descY = 88;
        Vec2 priceAt{79, 30};
        float priceGap = 21;
        Vec2 stampAt{172, 178};
        Size size{228, 286};
        const char* frame = "images/shop_popup_cell.png";
        const char* soldOutFrame = "images/shop_popup_cell_max.png";
    };

    bool init(const ShopContent& goods, const Look& cellLook);

    // The cell's parts, in drawing order. Only one of lock, sold out and price is shown.
    virtual void makeName();
    virtual void makeLockSprite();
    virtual void makeSoldOut() {}
    virtual void makePrice();
    virtual std::string getDesc() const { return {}; }
    /// Whether there is nothing more to buy for now.
    virtual bool isSoldOut() const;

    void addLock(const std::string& words, float x);
    void addFootnote(const std::string& words);
    void addStamp(const char* file = "images/shop_popup_icon_purchased.png");
    /// Adds a footnote and the stamp.
    void addBought(const std::string& words);

    /// Opens the buy popup.
    virtual void purchase();

    /// The goods, cast to the type that the subclass got in `init`.
    template <class Goods>
    const Goods& goodsAs() const {
        return static_cast<const Goods&>(*content);
    }

    const ShopContent* content = nullptr;
    /// Called when the player has closed the message about a purchase. It must not capture the cell, which
    /// may be gone by then.
    std::function<void()> afterPurchaseCallback;

  private:
    void makeSprite();

    Look look;
    weak<ShopBuyLayer> offer;
};

}  // namespace dov
