#pragma once

#include "game/shop/screens/offers/ShopBuyLayer.h"

namespace dov {

/// The offer of goods for dia. The buy button asks for confirmation, and the popup stays open until the dia
/// are paid.
class ShopDiaBuyLayer : public Made<ShopDiaBuyLayer, ShopBuyLayer> {
  protected:
    struct Words {
        std::string confirmTitle;
        std::string confirmBody;
        std::string boughtTitle;
        std::string boughtBody;
        /// The family's name in analytics; the label adds the id of what is sold.
        std::string action;
    };
    bool init(const ShopContent& goods, Words familyWords);

  private:
    void buy() override;

    Words words;
};

}  // namespace dov
