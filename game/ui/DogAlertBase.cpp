/*
 * Builds a popup panel whose height is a fixed frame plus its content, with a menu near the bottom
 * and a title near the top. The title starts empty and init lays out a panel without content, so
 * refreshPosition must follow once the content's height is known.
 */
#include "game/ui/DogAlertBase.h"

#include "game/ui/Kit.h"

namespace dov {
namespace {

constexpr float width = 572;
constexpr float frameHeight = 240;  // the panel without content: title and buttons
constexpr Color titleColor{110, 58, 13};

}  // namespace

bool DogAlertBase::init() {
    if (!PopupBaseLayer::init()) return false;
    background =
        kit::nineSlice(contentLayer, kit::skins::alert, {width, frameHeight}, visibleCenter - Vec2{0, 20});
    if (!background) return false;
    const ref<Menu> buttons = Menu::create();
    menu = buttons;
    menu->setPosition(width / 2, 80);
    background->addChild(buttons);
    messageLabel = kit::text(background, "", {}, 30, titleColor);
    refreshPosition(0);
    return true;
}

void DogAlertBase::setTitle(const std::string& title) { messageLabel->setText(title); }

void DogAlertBase::refreshPosition(float contentHeight) {
    background->setSize({width, contentHeight + frameHeight});
    // Uses the new height, so the panel has to be resized first. Content of 120 gives a height of
    // 360 and a title at 320.
    messageLabel->setPosition(width / 2, background->size().height - 40);
}

}  // namespace dov
