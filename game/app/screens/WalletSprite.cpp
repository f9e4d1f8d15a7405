/*
 * Shows the coin and dia balances as two right-aligned numbers and opens the dia shop on a tap.
 * refresh and refreshOnlyCoin read the stored balances, while updateCoin and updateDia only set a
 * text, so a caller can count up in steps.
 */
#include "game/app/screens/WalletSprite.h"

#include "engine/text/BitmapLabel.h"
#include "engine/text/Label.h"
#include "game/core/UserData.h"
#include "game/shop/screens/DiaShopPopup.h"
#include "game/ui/FontUtils.h"
#include "game/ui/Kit.h"

namespace dov {

bool WalletSprite::init() {
    if (!TouchableSprite::init("images/common_header_wallet_bg.png")) return false;
    coinLabel = addNumber({size().width - 25, size().height - 22.5f});
    diaLabel = addNumber({size().width - 40, 25});
    // The number ends at its position, so the plus sign starts 2.5 to the right of it, however
    // many digits there are.
    const Vec2 besideDia = diaLabel->position() + Vec2{2.5f, 0};
    if (Sprite* const plus = kit::picture(this, "images/common_header_wallet_btn.png", besideDia))
        plus->setAnchor({0, 0.5f});
    refresh();
    return true;
}

BitmapLabel* WalletSprite::addNumber(Vec2 rightEnd) {
    const ref<BitmapLabel> number = BitmapLabel::create("", "fonts/walletNumber.fnt", Align::left);
    number->setAnchor({1, 0.5f});
    number->setSpacing(3);
    number->setPosition(rightEnd);
    addChild(number);
    return number;
}

void WalletSprite::refresh() {
    updateDia(UserData::getInstance()->getDiamond());
    refreshOnlyCoin();
}

void WalletSprite::refreshOnlyCoin() {
    constexpr float room = 115;
    updateCoin(UserData::getInstance()->getCoin());
    // Only this path fits the coins into the room. updateCoin alone leaves the scale as it is.
    FontUtils::shrinkWidthForBitmapFont(coinLabel, room);
}

void WalletSprite::updateCoin(int count) { coinLabel->setText(std::to_string(count)); }

void WalletSprite::updateDia(int count) { diaLabel->setText(std::to_string(count)); }

void WalletSprite::onTouchEnded(const Touch& touch) {
    TouchableSprite::onTouchEnded(touch);
    // A disabled wallet still receives the touch but doesn't open the shop.
    if (isTapped && getIsEnable()) DiaShopPopup::create()->show();
}

}  // namespace dov
