/*
 * Builds a shop cell and handles taps on it. init stores the goods and the look, then makeSprite
 * assembles the cell through virtual steps that subclasses replace, and runs again after each
 * purchase event. A tap on goods for sale leads either to purchase, which opens the buy popup, or
 * to a message that coins are short.
 */
#include "game/shop/screens/cells/ShopSprite.h"

#include "engine/base/Format.h"
#include "game/app/LocalizedString.h"
#include "game/app/SoundManager.h"
#include "game/shop/Events.h"
#include "game/shop/ShopContent.h"
#include "game/shop/screens/ShopFamilies.h"
#include "game/shop/screens/offers/ShopBuyLayer.h"
#include "game/ui/AlertView.h"
#include "game/ui/PriceTag.h"

namespace dov {
namespace {

constexpr Rect frameCut{0, 0, 52, 88};
constexpr Rect frameCenter{25, 25, 2, 2};
constexpr const char* lockedFrame = "images/shop_popup_cell_disable.png";
constexpr Vec2 nameAt{114, 250};
constexpr float roomForName = 140;
constexpr float footY = 30;
constexpr float margin = 13;
constexpr float rankLockX = 67;
constexpr float lockToWords = 24;

}  // namespace

bool ShopSprite::init(const ShopContent& goods, const Look& cellLook) {
    // Only a pointer is kept, so the goods must outlive the cell. It must be set before
    // makeSprite, whose steps read it.
    content = &goods;
    look = cellLook;
    if (!TouchableScale9Sprite::init(look.frame, frameCut, frameCenter, look.size)) return false;
    makeSprite();
    // Every cell listens, not just the one that was tapped, because a purchase can also change the
    // state of other goods.
    on(events::shopAfterBuy, [this] { makeSprite(); });
    return true;
}

void ShopSprite::makeSprite() {
    const bool isLocked = content->getIsLocked();
    const char* const openFrame = isSoldOut() ? look.soldOutFrame : look.frame;
    // Goods at their highest level keep the open or sold out frame even if they are locked.
    setPicture(isLocked && !content->isMaxLevel() ? lockedFrame : openFrame, frameCut, frameCenter);
    setSize(look.size);
    // Each rebuild starts from an empty cell; otherwise the new texts and pictures would pile up
    // on the old ones.
    removeAllChildren();
    makeName();
    kit::picture(this, content->getIllustName(), look.pictureAt);
    if (isLocked) {
        makeLockSprite();
    } else if (isSoldOut()) {
        makeSoldOut();
    } else {
        makePrice();
    }
    if (const std::string desc = getDesc(); !desc.empty()) {
        kit::text(this, desc, {look.pictureAt.x, look.descY},
                  {.size = 18, .lineHeight = 18, .maxWidth = look.size.width - 2 * margin});
    }
}

bool ShopSprite::isSoldOut() const { return content->isMaxLevel(); }

void ShopSprite::makeName() {
    kit::text(this, content->getName(), nameAt, {.size = 22, .maxWidth = roomForName});
}

void ShopSprite::makeLockSprite() {
    addLock(format(LocalizedString("shop_sprite_unlock_rank", "ランク%d"), content->getUnlockLevel()),
            rankLockX);
}

void ShopSprite::makePrice() {
    kit::price(this, content->isPaidInDia() ? Currency::dia : Currency::coin, content->getPrice(),
               look.priceAt, {.size = 24, .iconScale = 0.75f, .gap = look.priceGap, .color = colors::white});
}

void ShopSprite::addLock(const std::string& words, float x) {
    const float start = x + lockToWords;
    // The words get the width that is left up to the margin: with the lock at 67 they start at 91
    // and have 228 - 91 - 13 = 124.
    kit::text(this, words, {start, footY},
              {.size = 22,
               .color = colors::white,
               .anchor = kit::leftMiddle,
               .maxWidth = look.size.width - start - margin});
    kit::picture(this, "images/shop_popup_icon_lock.png", {x, footY + 2});
}

void ShopSprite::addFootnote(const std::string& words) {
    kit::text(this, words, {look.size.width / 2, 10}, {.size = 24, .anchor = {0.5f, 0}});
}

void ShopSprite::addStamp(const char* file) { kit::picture(this, file, look.stampAt); }

void ShopSprite::addBought(const std::string& words) {
    addFootnote(words);
    addStamp();
}

void ShopSprite::onTouchEnded(const Touch& touch) {
    TouchableScale9Sprite::onTouchEnded(touch);
    // While the popup of an earlier tap exists, offer is set and further taps do nothing. It is a
    // weak reference, so it empties itself when the popup is gone.
    if (!isTapped || !content->isForSale() || offer) return;
    if (content->canBuy()) {
        SoundManager::playSE("sounds/6_se_select.mp3");
        purchase();
    } else {
        SoundManager::playSE("sounds/7_se_close.mp3");
        AlertView::showMessageBox(LocalizedString("shop_sprite_coin_shortage_title", "購入"),
                                  LocalizedString("shop_sprite_coin_shortage_body", "コインが足りないよ！"));
    }
}

void ShopSprite::purchase() {
    // Holds the popup until it is shown, since offer alone would not keep it alive.
    const ref<ShopBuyLayer> popup = getShopBuyLayer(*content, afterPurchaseCallback);
    offer = popup;
    popup->show();
}

}  // namespace dov
