/*
 * Makes the buttons of alerts in two widths. Both `create` functions only choose the size;
 * `getButton` decides between a picture and a coloured skin with text.
 */
#include "game/ui/ButtonUtil.h"

#include "game/core/tables/MyStringUtils.h"
#include "game/ui/Kit.h"

namespace dov {
namespace {

constexpr Size shortButton{224, 88};
constexpr Size longButton{454, 88};
constexpr Color pressedPicture{100, 100, 100};

}  // namespace

ref<SpriteItem> ButtonUtil::createAlertBtn(BtnType type, const std::string& text, MenuItem::Callback tapped) {
    return getButton(type, text, shortButton, std::move(tapped));
}

ref<SpriteItem> ButtonUtil::createAlertBtnLong(BtnType type, const std::string& text,
                                               MenuItem::Callback tapped) {
    return getButton(type, text, longButton, std::move(tapped));
}

ref<SpriteItem> ButtonUtil::getButton(BtnType type, const std::string& text, Size size,
                                      MenuItem::Callback tapped) {
    // A picture keeps its own size, so `type` and `size` have no effect here. The same file is
    // loaded twice, because the pressed state needs a sprite of its own to darken.
    if (MyStringUtils::isPictureName(text)) {
        const ref<Sprite> pressed = Sprite::create(text);
        if (pressed) pressed->setColor(pressedPicture);
        return SpriteItem::create(Sprite::create(text), pressed, std::move(tapped));
    }
    kit::ButtonLook look{kit::skins::greenButton, size, {}};
    // Green keeps the default text style of the look, while blue sets its own size and outline.
    if (type != green) look = {kit::skins::blueButton, size, {34, kit::blueOutline}};
    return kit::makeButton(look, text, std::move(tapped));
}

}  // namespace dov
