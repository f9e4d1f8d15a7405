/*
 * Buys one piece of goods: it enters the shop, switches to the section that has the goods' shelf,
 * opens the shelf, picks the goods and confirms. The purchase counts as done when the purse has
 * shrunk by exactly the price.
 */
#include "game/core/UserData.h"
#include "game/shop/ShopContent.h"
#include "game/shop/screens/ShopDetailLayer.h"
#include "game/shop/screens/ShopFamilies.h"
#include "tests/robot/acting/Acts.h"
#include "tests/robot/acting/Screen.h"
#include "tests/robot/acting/Ways.h"

namespace dov::autoplay {

using namespace screen;

void perform(Buy operation) {
    const ShopContent& goods = *operation.goods;
    const auto purse = [&] {
        const UserData& player = *UserData::getInstance();
        return goods.isPaidInDia() ? player.getDiamond() : player.getCoin();
    };

    ways::goTo("ShopScene", [] { press("home_btn_shop.png"); });
    const std::string shelf = getShelfWords(goods.getShopType()).icon;
    // A missing shelf icon means that the other section is open.
    if (!sees(shelf)) {
        press(goods.isPaidInDia() ? "スペシャルショップへ" : "いつものショップへ");
        ways::settle();
    }
    press(shelf);
    robot::wait(0.5);
    // The shop section may open with an explanation.
    await("the shelf",
          [] { return frontmost<PopupBaseLayer>() == frontmost<ShopDetailLayer>() || !ways::answer(); });

    // Read only now, so that income on the way doesn't spoil the exact comparison: 300 less a
    // price of 80 must give 220.
    const int left = purse() - goods.getPrice();
    pick(goods.getName(), [&] { return partOf(frontmost<ShopDetailLayer>(), goods.getIllustName()); });
    press("shop_popup_detail_btn_bg_blue.png");
    if (goods.isPaidInDia()) press("はい");
    await("the payment", [&] { return purse() == left; });
    ways::settle();
}

}  // namespace dov::autoplay
