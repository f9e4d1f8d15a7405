#pragma once

#include <functional>
#include <string>

#include "game/ui/PopupBaseLayer.h"

namespace dov {

class NineSlice;
class ShopContent;

/// The popup that offers one item: its name, its large picture, a box for what it brings, cancel and buy.
/// Buying takes the payment and shows a message. Subclasses fill panel and box with the functions below.
class ShopBuyLayer : public Made<ShopBuyLayer, PopupBaseLayer> {
  public:
    /// Runs when the player has closed the message about the purchase.
    void setBuyCallback(std::function<void()> callback) { afterPurchase = std::move(callback); }

  protected:
    bool init(const ShopContent& goods);
    virtual void buy();
    /// Shows the message about the purchase. The popup may already be closing.
    void thank(const std::string& title, const std::string& body) const;

    /// Adds the price under the picture and, below it, a question such as "で購入する？".
    void addPriceQuestion(const std::string& question);
    /// For goods sold in packs: adds what the player has, and in the box the question, number and price.
    void addPackOffer(const std::string& own, const std::string& question, const std::string& num);
    /// Adds to the box the state before the purchase, an arrow, and the state after it.
    void addChange(const std::string& before, const std::string& after, float maxWidth = 400);
    /// Adds a line to the box, `lift` above its middle.
    void addLine(const std::string& words, float size, float lift);

    const ShopContent* content = nullptr;
    NineSlice* panel = nullptr;
    NineSlice* itemPanel = nullptr;

  private:
    Node* floorSprite = nullptr;
    std::function<void()> afterPurchase;
};

}  // namespace dov
