/*
 * Keeps the texts of one family of goods until the buy button is pressed, then passes them with
 * the price to a confirmation popup.
 */
#include "game/shop/screens/offers/ShopDiaBuyLayer.h"

#include "engine/base/Format.h"
#include "game/shop/ShopContent.h"
#include "game/shop/screens/DiaUseConfirmPopup.h"

namespace dov {

bool ShopDiaBuyLayer::init(const ShopContent& goods, Words familyWords) {
    words = std::move(familyWords);
    return ShopBuyLayer::init(goods);
}

void ShopDiaBuyLayer::buy() {
    // Content 3 of the "coin" family gets the label "coin_3".
    const std::string label = format("%s_%d", words.action, content->getContentId());
    const auto answered = whileAlive(this, [this](bool isPaid) {
        if (!isPaid) return;
        closeAlert();
        thank(words.boughtTitle, words.boughtBody);
    });
    // The purchase captures the content instead of this layer, so it needs no layer member.
    DiaUseConfirmPopup::create(
        {content->getPrice(), words.confirmTitle, words.confirmBody, words.action, label},
        [goods = content] { return goods->purchase(); }, answered)
        ->show();
}

}  // namespace dov
