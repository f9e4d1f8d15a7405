#pragma once

#include "game/shop/screens/offers/ShopBuyLayer.h"

namespace dov {

class ShopTool;

/// The offer of a trap or a hunt item: the animal that it catches, or what its next level adds.
class ShopToolBuyLayer : public Made<ShopToolBuyLayer, ShopBuyLayer> {
  protected:
    struct Words {
        std::string buy;
        std::string levelUp;
        std::string catches;
        // These two have placeholders for the extra food and the extra chance of meeting an animal.
        std::string before;
        std::string after;
    };
    bool init(const ShopTool& goods, const Words& words);
};

}  // namespace dov
