/*
 * Draws the same text on two plain rectangles, one in each colour of the look, and pairs them as
 * the two images of a button.
 */
#include "game/ui/MenuItemFlat.h"

#include "game/ui/Kit.h"

namespace dov {

ref<SpriteItem> MenuItemFlat::create(const std::string& text, const Look& look, MenuItem::Callback tapped) {
    constexpr float margin = 20;
    const auto image = [&](Color color) {
        ref<Sprite> area = Sprite::create(look.size);
        Label* const label = kit::text(area, text, {}, look.fontSize, colors::black);
        // One missing side is enough to refit both: a text of 100 by 30 gives 120 by 50.
        if (look.size.width <= 0 || look.size.height <= 0) {
            area->setSize({label->size().width + margin, label->size().height + margin});
        }
        // Centred last, because the fitting may have changed the area.
        label->setPosition(area->size().center());
        area->setColor(color);
        return area;
    };
    return SpriteItem::create(image(look.normal), image(look.pressed), std::move(tapped));
}

}  // namespace dov
