/*
 * Makes the pieces of screens and keeps a screen usable when a picture or a parent is missing.
 * Most pieces go through put, which swaps a null parent for a shared node and then calls add.
 * Buttons come from makeButton or from MenuItemFile's own makers, and addItem places them in the
 * panel's one menu, which is found again by its tag.
 */
#include "game/ui/Kit.h"

#include <cmath>

#include "engine/base/ClassName.h"
#include "engine/base/Instance.h"
#include "engine/base/Log.h"
#include "engine/scene/Director.h"
#include "game/app/LangManager.h"
#include "game/ui/FontUtils.h"

namespace dov::kit {
namespace {

constexpr int menuTag = 1235;
constexpr float captionMargin = 20;
constexpr Size buttonWithoutPicture{88, 88};

/// Keeps pieces without a parent alive, because their screens hold plain pointers to them.
struct Orphanage : Instance<Orphanage> {
    // It isn't added to a scene here, so its pieces stay alive without being shown.
    const ref<Node> home = Node::create();
};

// Functions that read the parent's size, such as pictureInMiddle and hangBelow, call this
// themselves, because put would replace a null parent too late for them.
Node* orPlaceholder(Node* parent) {
    if (parent) return parent;
    log::errorOnce("A piece of a screen has no parent");
    return Orphanage::getInstance()->home;
}

template <class Piece>
Piece* put(Node* parent, const ref<Piece>& piece, Vec2 at) {
    // The parent can't be null any more, so add returns nullptr only for an empty piece.
    return add(orPlaceholder(parent), piece, at);
}

/// A button without its picture still works, so that the player can close its popup.
ref<MenuItemFile> makeBareButton(const ButtonLook& look, const MenuItem::Callback& tapped) {
    const Skin& skin = look.skin;
    // A skin with a cut is stretched to the look's size. The looks made by plain have no cut, so
    // their picture keeps its own size.
    const bool stretches = skin.cut.width > 0;
    ref<MenuItemFile> made = stretches
                                 ? MenuItemFile::create(skin.file, skin.cut, skin.center, look.size, tapped)
                                 : MenuItemFile::create(skin.file, tapped);
    if (made) return made;
    // Stands in for a picture that couldn't be made: an empty nine-slice in the look's size, or 88
    // by 88 if the look doesn't stretch and so gives no size.
    return MenuItemFile::create(NineSlice::create(stretches ? look.size : buttonWithoutPicture), nullptr,
                                tapped);
}

// Adapts a callback without arguments to the kind that menu items call with themselves. It must
// not be empty, because calling an empty std::function throws.
MenuItem::Callback withoutSender(std::function<void()> tapped) {
    return [tapped = std::move(tapped)](MenuItem&) { tapped(); };
}

MenuItemFile* hangBelow(Node* panel, const ref<MenuItemFile>& button, float y) {
    panel = orPlaceholder(panel);
    button->setIsOK(false);
    // The menu's origin is the panel's lower left corner, so a y of -70 puts the button's middle
    // 70 points below the panel.
    return addItem(panel, button, {panel->size().width / 2, y});
}

}  // namespace

void logMissing(const Node* parent, const std::type_info& piece) {
    // If both parent and piece are missing, the message names the parent.
    log::error(className(piece) +
               (parent ? " can't be added: its init failed" : " has no parent to be added to"));
}

NineSlice* nineSlice(Node* parent, const Skin& skin, Size size, Vec2 at) {
    const ref<NineSlice> made = NineSlice::create(skin.file, skin.cut, skin.center, size);
    // Without its picture, the piece is still made in the same size, so whatever is placed by that
    // size keeps its position.
    return put(parent, made ? made : NineSlice::create(size), at);
}

NineSlice* panel(Node* parent, Size size, const Skin& skin) {
    NineSlice* const made = nineSlice(parent, skin, size, director().visibleCenter());
    made->setTag(panelTag);
    return made;
}

Sprite* picture(Node* parent, const std::string& file, Vec2 at, float scale) {
    const ref<Sprite> made = Sprite::create();
    // The sprite exists before the file is loaded, so a missing picture leaves an empty sprite and
    // not a null pointer.
    made->setPicture(file);
    made->setScale(scale);
    return put(parent, made, at);
}

Sprite* pictureInMiddle(Node* parent, const std::string& file) {
    return picture(parent, file, orPlaceholder(parent)->size().center());
}

Label* text(Node* parent, const std::string& words, Vec2 at, const TextLook& look) {
    const ref<Label> label = Label::create(words, TextStyle{.font = LangManager::getFontName(),
                                                            .size = look.size,
                                                            .box = look.box,
                                                            .align = look.align,
                                                            .valign = look.valign,
                                                            .lineHeight = look.lineHeight,
                                                            .spacing = look.spacing});
    label->setColor(look.color);
    label->setOpacity(look.opacity);
    label->setAnchor(look.anchor);
    if (look.outlineWidth > 0) label->setOutline(look.outline, look.outlineWidth);
    // Has to follow the text and its style, because it measures the label's bounds.
    if (look.maxWidth > 0) FontUtils::shrinkWidth(label, look.maxWidth);
    return put(parent, label, at);
}

Label* text(Node* parent, const std::string& words, Vec2 at, float size, Color color) {
    return text(parent, words, at, {.size = size, .color = color});
}

BitmapLabel* bitmapText(Node* parent, const std::string& words, Vec2 at, const std::string& font,
                        Vec2 anchor) {
    BitmapLabel* const label = put(parent, BitmapLabel::create(words, font), at);
    label->setAnchor(anchor);
    return label;
}

Label* caption(Node* parent, const std::string& words, Vec2 at, const CaptionLook& look) {
    return text(parent, words, at + look.offset,
                {.size = look.size,
                 .color = look.color,
                 .align = look.align,
                 .spacing = look.spacing,
                 .lineHeight = look.lineHeight,
                 .outline = look.outline,
                 .outlineWidth = look.width});
}

Menu* menu(Node* panel) {
    panel = orPlaceholder(panel);
    // The tag lets later calls find the first menu, so all buttons of a panel share it. No other
    // child of a panel may use this tag.
    if (auto* const made = panel->childByTag<Menu>(menuTag)) return made;
    const ref<Menu> made = Menu::create();
    panel->addChild(made, 0, menuTag);
    return made;
}

ref<MenuItemFile> makeButton(const ButtonLook& look, const std::string& words, MenuItem::Callback tapped) {
    ref<MenuItemFile> made = makeBareButton(look, tapped);
    made->setAllowContinuousTap(look.repeats);
    made->setIsOK(!look.closes);
    if (look.icon) picture(made, look.icon, look.iconAt);
    if (!words.empty()) {
        // The margin covers both sides together. The offset counts twice, because a centred
        // caption moved to one side loses that much room on each half. A button 454 wide with an
        // offset of 30 leaves 454 - 20 - 60 = 374.
        const float room = made->size().width - captionMargin - 2 * std::abs(look.caption.offset.x);
        FontUtils::shrinkWidth(caption(made, words, made->size().center(), look.caption), room);
    }
    return made;
}

MenuItemFile* button(Node* panel, const ButtonLook& look, const std::string& words, Vec2 at,
                     std::function<void()> tapped) {
    return addItem(panel, makeButton(look, words, withoutSender(std::move(tapped))), at);
}

// MenuItemFile makes this button and the two below itself, so no ButtonLook applies to them. What
// they share is in hangBelow.
MenuItemFile* closeButton(Node* panel, std::function<void()> tapped, float y) {
    return hangBelow(panel, MenuItemFile::createCloseButton(withoutSender(std::move(tapped))), y);
}

MenuItemFile* cancelButton(Node* panel, std::function<void()> tapped, float y) {
    return hangBelow(panel, MenuItemFile::createCancelButton(withoutSender(std::move(tapped))), y);
}

MenuItemFile* brownButton(Node* panel, const std::string& words, std::function<void()> tapped, float y) {
    return hangBelow(panel, MenuItemFile::createBrownButton(words, withoutSender(std::move(tapped))), y);
}

}  // namespace dov::kit
