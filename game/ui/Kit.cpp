#include "game/ui/Kit.h"

#include "engine/scene/Director.h"
#include "game/app/LangManager.h"
#include "game/ui/FontUtils.h"

namespace dov::kit {
namespace {

constexpr int menuTag = 1235;
constexpr float captionMargin = 20;

template <class Piece>
Piece* put(Node* parent, const ref<Piece>& piece, Vec2 at) {
    if (!piece || !parent) return nullptr;
    piece->setPosition(at);
    parent->addChild(piece);
    return piece;
}

}  // namespace

NineSlice* nineSlice(Node* parent, const Skin& skin, Size size, Vec2 at) {
    return put(parent, NineSlice::create(skin.file, skin.cut, skin.center, size), at);
}

NineSlice* panel(Node* parent, Size size, const Skin& skin) {
    NineSlice* const made = nineSlice(parent, skin, size, director().visibleCenter());
    if (made) made->setTag(panelTag);
    return made;
}

Sprite* picture(Node* parent, const std::string& file, Vec2 at) {
    return put(parent, Sprite::create(file), at);
}

Sprite* pictureInMiddle(Node* parent, const std::string& file) {
    return parent ? picture(parent, file, parent->size().center()) : nullptr;
}

Label* text(Node* parent, const std::string& words, Vec2 at, float size, Color color) {
    const ref<Label> label = Label::create(words, LangManager::getFontName(), size);
    if (label) label->setColor(color);
    return put(parent, label, at);
}

Label* caption(Node* parent, const std::string& words, Vec2 at, const CaptionLook& look) {
    Label* const label = text(parent, words, at, look.size, colors::white);
    if (label) label->setOutline(look.outline, look.width);
    return label;
}

Menu* menu(Node* panel) {
    if (auto* const made = panel->childByTag<Menu>(menuTag)) return made;
    const ref<Menu> made = Menu::create();
    panel->addChild(made, 0, menuTag);
    return made;
}

ref<MenuItemFile> makeButton(const ButtonLook& look, const std::string& words, MenuItem::Callback tapped) {
    ref<MenuItemFile> button =
        MenuItemFile::create(look.skin.file, look.skin.cut, look.skin.center, look.size, std::move(tapped));
    if (!button) return nullptr;
    FontUtils::shrinkWidth(caption(button, words, button->size().center(), look.caption),
                           button->size().width - captionMargin);
    return button;
}

}  // namespace dov::kit
