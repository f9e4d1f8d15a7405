#pragma once

#include <functional>
#include <string>

#include "game/ui/PopupBaseLayer.h"

namespace dov {

class NineSlice;
class ShopContent;

/// The popup that offers one item: its name, its large picture, a box for what it brings, cancel and buy.
/// Buying takes coins and thanks the player. A family's popup fills panel and box from the pieces below.
class ShopBuyLayer : public Made<ShopBuyLayer, PopupBaseLayer> {
  public:
    /// Runs when the player has closed the message about the purchase.
    void setBuyCallback(std::function<void()> callback) { afterPurchase = std::move(callback); }

  protected:
    bool init(const ShopContent& goods);
    virtual void buy();
    /// Says that it is bought; the popup may be closing by then.
    void thank(const std::string& title, const std::string& body) const;

    /// The price under the picture, and a question that reads on from it.
    void addPriceQuestion(const std::string& question);
    /// For goods that come in numbers: what the player has, and in the box the question, number and price.
    void addPackOffer(const std::string& own, const std::string& question, const std::string& num);
    /// In the box: what holds now, an arrow, and what will hold after the purchase.
    void addChange(const std::string& before, const std::string& after, float maxWidth = 400);
    /// A line in the box, so far above its middle.
    void addLine(const std::string& words, float size, float lift);

    const ShopContent* content = nullptr;
    NineSlice* panel = nullptr;
    NineSlice* itemPanel = nullptr;

  private:
    Node* floorSprite = nullptr;
    std::function<void()> afterPurchase;
};

}  // namespace dov
