/*
 * Builds a button from one fully transparent sprite, whose size gives the area and which has no
 * pressed picture.
 */
#include "game/ui/MenuItemClear.h"

#include "engine/graphics/Sprite.h"

namespace dov {

ref<SpriteItem> MenuItemClear::create(Size size, MenuItem::Callback tapped) {
    const ref<Sprite> area = Sprite::create(size);
    area->setOpacity(0);
    return SpriteItem::create(area, nullptr, std::move(tapped));
}

}  // namespace dov
