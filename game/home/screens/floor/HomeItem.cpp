/*
 * A sprite that picks itself up when a finger is over it. The touch handlers lead to
 * acquireIfUnder, which lets the item through once. acquireItem then reports the pickup to the
 * table that the item came from, plays a sound and runs one sequence: a hop, the way chosen by
 * wayToItsPlace, removal, and the homeItemFlicked event. The table is told before the animation
 * starts, so the pickup doesn't depend on the animation reaching its end.
 */
#include "game/home/screens/floor/HomeItem.h"

#include "engine/base/Format.h"
#include "engine/scene/Director.h"
#include "engine/widget/Particles.h"
#include "game/app/Events.h"
#include "game/app/SoundManager.h"
#include "game/dog/DogAutoBonusManager.h"
#include "game/home/Events.h"
#include "game/home/HomeFloorItem.h"
#include "game/ui/FoodSpriteForStock.h"

namespace dov {
namespace {

constexpr Vec2 walletFromCorner{-100, -70};  // from the screen's upper right corner

}  // namespace

// The two special ids are tested first, because the range checks below would otherwise take them.
// Junk items are numbered after the offset is taken off: anyJunkItem + 3 gives
// "images/illust_junkitem_ex_3.png".
std::string HomeItem::getFileName(int id) {
    if (id == HomeItemId::redcow) return "images/illust_shop_ex_redcow.png";
    if (id == HomeItemId::dia) return "images/common_icon_diamond.png";
    if (id < HomeItemId::anyJunkItem) return format("images/illust_food_ex_%d.png", id);
    return format("images/illust_junkitem_ex_%d.png", id - HomeItemId::anyJunkItem);
}

bool HomeItem::init(int id, HomeItemType type) {
    if (!Sprite::init(getFileName(id))) return false;
    itemId = id;
    itemType = type;
    setScale(0.8f);
    if (const ref<Particles> sparkle = Particles::create("particles/effect_flash.plist")) {
        sparkle->setPosition(size().center());
        addChild(sparkle, -1);
    }
    touch().began = [this](const Touch& finger) {
        acquireIfUnder(finger);
        return true;  // accepts every touch, because the finger may sweep over this item later
    };
    touch().moved = [this](const Touch& finger) { acquireIfUnder(finger); };
    return true;
}

void HomeItem::acquireIfUnder(const Touch& finger) {
    // The finger is converted to the parent's coordinates, the ones that bounds() is compared in.
    // The flag keeps further moves over the item during its animation from acquiring it again.
    if (isAcquired || !bounds().contains(finger.in(*parent()))) return;
    isAcquired = true;
    acquireItem();
}

void HomeItem::acquireItem() {
    constexpr float hopSeconds = 0.55f;
    // The returned total is used only for a food, whose stock sprite is created with it.
    const int total = itemType == FloorItem ? HomeFloorItem().acquireItem(itemId)
                                            : DogAutoBonusManager::getInstance()->acquireItem(itemId);
    if (itemId == HomeItemId::dia) {
        SoundManager::playSE("sounds/105_se_dia.mp3");
    } else {
        SoundManager::playSEItem(false);
    }
    // The last step captures nothing, so it doesn't rely on the item, which removeSelf has just
    // taken off the layer.
    run(sequence(together(jumpBy(hopSeconds, {}, 70, 1), rotateBy(hopSeconds, 360)), wayToItsPlace(total),
                 removeSelf(), call([] { events::homeItemFlicked.send(); })));
}

/// Dia fly into the wallet and foods into the storehouse; anything else rises and fades.
Act HomeItem::wayToItsPlace(int total) {
    if (itemId == HomeItemId::dia) {
        const Rect screen{director().visibleOrigin(), director().visibleSize()};
        // With a visible area of 640 x 960 at the origin, this is {640 - 100, 960 - 70} = {540,
        // 890}.
        const Vec2 wallet = Vec2{screen.right(), screen.top()} + walletFromCorner;
        // The wallet is shown before the flight and refreshed only on arrival. A cancelled flight
        // skips that refresh, which is why HomeFloorLayer::putHomeFloorItem makes one too.
        return sequence(call([] { events::walletShow.send(); }),
                        together(moveTo(0.8f, wallet).ease(ease::in(2)), scaleTo(0.8f, 1)),
                        call([] { HomeItemCommiter::getInstance()->refreshWallet(); }));
    }
    if (itemId >= HomeItemId::anyJunkItem)
        return sequence(together(fadeOut(1), moveBy(1, {0, 50})), delay(0.5f));
    return call([this, total] {
        const ref<FoodSpriteForStock> food = FoodSpriteForStock::create(itemId, total);
        if (!food) return;
        // World coordinates keep their meaning outside this layer. parent() is still set, as
        // removeSelf comes after this step.
        food->setPosition(parent()->worldPoint(position()));
        events::addFoodToStorehouseIcon.send(food);
    });
}

}  // namespace dov
