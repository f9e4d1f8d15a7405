/*
 * Adds levels to the base cell: stars, a stamp for owned goods and a description that depends on
 * the level. A level below 0 means not owned yet, and the first purchase brings level 0.
 */
#include "game/shop/screens/cells/ShopTrapSprite.h"

#include "engine/base/Format.h"
#include "game/app/LocalizedString.h"
#include "game/shop/ShopTrap.h"
#include "game/shop/screens/LevelStars.h"

namespace dov {

bool ShopTrapSprite::init(const ShopTrap& goods) { return initWithLevels(goods); }

bool ShopTrapSprite::initWithLevels(const ShopLevelContent& goods, Vec2 pictureAt) {
    return ShopSprite::init(goods, {.pictureAt = pictureAt, .descY = 94});
}

// Also true below the highest level while no further level is for sale; makeSoldOut then shows the
// plain bought note instead of "Level Max".
bool ShopTrapSprite::isSoldOut() const { return !content->isForSale(); }

bool ShopTrapSprite::isGrowing() const {
    return content->getLevel() >= 0 && goodsAs<ShopLevelContent>().canGrow();
}

void ShopTrapSprite::makeSoldOut() {
    if (!content->isMaxLevel()) return addBought(LocalizedString("shop_trap_sprite_own", "購入済み"));
    addFootnote("Level Max");
    addStamp("images/shop_popup_icon_max.png");
    updateStarLevel();
}

void ShopTrapSprite::makePrice() {
    ShopSprite::makePrice();
    updateStarLevel();
    // Owned goods with another level for sale show the stamp and the price together.
    if (content->getLevel() >= 0) addStamp();
}

void ShopTrapSprite::updateStarLevel() { addLevelStars(*this, content->getLevel(), {114, 285}, -10); }

std::string ShopTrapSprite::getDesc() const {
    return format(isGrowing() ? LocalizedString("shop_trap_sprite_desc1", "%s\n遭遇率・獲得量UP")
                              : LocalizedString("shop_trap_sprite_desc2", "%s\nが捕れるようになる"),
                  goodsAs<ShopTrap>().getTargetName());
}

}  // namespace dov
