#pragma once

#include "game/shop/screens/offers/ShopBuyLayer.h"

namespace dov {

/// The offer of goods for dia. Its buy button asks once more, and it stays open until they are paid.
class ShopDiaBuyLayer : public Made<ShopDiaBuyLayer, ShopBuyLayer> {
  protected:
    struct Words {
        std::string confirmTitle;
        std::string confirmBody;
        std::string boughtTitle;
        std::string boughtBody;
        /// What the reports call the family; their label adds the id of what is sold.
        std::string action;
    };
    bool init(const ShopContent& goods, Words familyWords);

  private:
    void buy() override;

    Words words;
};

}  // namespace dov
