#include "game/shop/screens/DiaBalance.h"

#include "game/core/Events.h"
#include "game/core/UserData.h"
#include "game/shop/Events.h"

namespace dov {

bool DiaBalance::init() {
    if (!PriceTag::init(Currency::dia, "", {.gap = 26})) return false;
    refresh();
    on(events::diaShopPopupDidPurchaseDia, [this] { refresh(); });
    on(events::diaIncrease, [this] { refresh(); });  // the offer wall pays without the dia shop
    on(events::diaChange, [this] { refresh(); });
    return true;
}

void DiaBalance::refresh() { setAmount(UserData::getInstance()->getDiamond()); }

}  // namespace dov
