/*
 * Gives a button three separate images of one picture file, the second and third tinted grey, and
 * passes them to MyMenuItem with the callback. The ready-made close and cancel buttons differ only
 * in their localized text and share one brown look from the kit. Pressing and releasing then
 * changes only the scale of the whole button.
 */
#include "game/ui/MenuItemFile.h"

#include "engine/graphics/Sprite.h"
#include "game/app/LocalizedString.h"
#include "game/ui/Kit.h"

namespace dov {
namespace {

constexpr float pressedScale = 0.94f;

// Changes the node it is given and returns that same node; null passes through.
ref<Node> tinted(ref<Node> image) {
    if (image) image->setColor(colors::grey);
    return image;
}

}  // namespace

bool MenuItemFile::init(const std::string& file, Tap tapped) {
    return MyMenuItem::init(Sprite::create(file), tinted(Sprite::create(file)), tinted(Sprite::create(file)),
                            std::move(tapped));
}

bool MenuItemFile::init(const std::string& file, const Rect& cut, const Rect& center, Size size, Tap tapped) {
    // Makes a new node on each call, because tinting a shared one would turn the normal image grey
    // too.
    const auto image = [&] { return NineSlice::create(file, cut, center, size); };
    return MyMenuItem::init(image(), tinted(image()), tinted(image()), std::move(tapped));
}

ref<MenuItemFile> MenuItemFile::createBrownButton(const std::string& text, Tap tapped) {
    constexpr auto look = kit::plain("images/common_btn_close_bg.png").withCaption({32, kit::brownOutline});
    return kit::makeButton(look, text, std::move(tapped));
}

ref<MenuItemFile> MenuItemFile::createCloseButton(Tap tapped) {
    return createBrownButton(LocalizedString("common_close", "とじる"), std::move(tapped));
}

ref<MenuItemFile> MenuItemFile::createCancelButton(Tap tapped) {
    return createBrownButton(LocalizedString("common_cancel", "キャンセル"), std::move(tapped));
}

void MenuItemFile::selected() {
    MyMenuItem::selected();
    setScale(pressedScale);
}

void MenuItemFile::unselected() {
    MyMenuItem::unselected();
    setScale(1);
}

}  // namespace dov
