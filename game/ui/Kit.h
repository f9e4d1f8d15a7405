#pragma once

#include <functional>
#include <string>

#include "engine/graphics/NineSlice.h"
#include "engine/graphics/Sprite.h"
#include "engine/text/Label.h"
#include "game/ui/MenuItemFile.h"

namespace dov::kit {

// The pieces that screens and popups are built from. Each function makes a piece, puts it into its parent and
// answers it; positions are points of the parent. A missing picture answers nullptr and leaves the rest
// standing.

inline constexpr Color brown{115, 64, 20};  // texts on cream
inline constexpr Color greenOutline{62, 104, 12};
inline constexpr Color blueOutline{20, 110, 144};
inline constexpr Color brownOutline{141, 73, 15};

/// A picture with the way it is cut and stretched.
struct Skin {
    const char* file;
    Rect cut;
    Rect center;
};
namespace skins {
inline constexpr Skin alert{"images/common_alert_bg.png", {0, 0, 233, 126}, {119, 79, 2, 2}};
inline constexpr Skin menu{"images/menu_bg.png", {0, 0, 285, 126}, {145, 79, 2, 2}};
inline constexpr Skin greenButton{"images/common_alert_btn_green.png", {0, 0, 110, 88}, {51, 0, 2, 88}};
inline constexpr Skin blueButton{"images/common_alert_btn_blue.png", {0, 0, 110, 88}, {51, 0, 2, 88}};
}  // namespace skins

/// The tag of every popup's panel.
inline constexpr int panelTag = 1234;

NineSlice* nineSlice(Node* parent, const Skin& skin, Size size, Vec2 at);
/// A popup's panel in the middle of the visible screen.
NineSlice* panel(Node* parent, Size size, const Skin& skin = skins::alert);
Sprite* picture(Node* parent, const std::string& file, Vec2 at);
Sprite* pictureInMiddle(Node* parent, const std::string& file);

/// A text in the game's font, centred on its place.
Label* text(Node* parent, const std::string& text, Vec2 at, float size, Color color = brown);
/// A popup's heading and its message.
inline Label* title(Node* panel, const std::string& words, Vec2 at, float size = 33) {
    return text(panel, words, at, size);
}
inline Label* body(Node* panel, const std::string& words, Vec2 at, float size = 26) {
    return text(panel, words, at, size);
}

/// White with an outline, as on buttons.
struct CaptionLook {
    float size = 34;
    Color outline = greenOutline;
    float width = 4;
};
Label* caption(Node* parent, const std::string& text, Vec2 at, const CaptionLook& look = {});

/// The menu that holds a panel's buttons, at its lower left corner; made at the first call.
Menu* menu(Node* panel);
template <class Item>
Item* addItem(Node* panel, const ref<Item>& item, Vec2 at) {
    if (!item) return nullptr;
    item->setPosition(at);
    menu(panel)->add(item);
    return item;
}

/// A stretched button with a caption that is kept inside it.
struct ButtonLook {
    Skin skin = skins::greenButton;
    Size size{454, 88};
    CaptionLook caption;
};
ref<MenuItemFile> makeButton(const ButtonLook& look, const std::string& text, MenuItem::Callback tapped);
inline MenuItemFile* button(Node* panel, const ButtonLook& look, const std::string& text, Vec2 at,
                            std::function<void()> tapped) {
    return addItem(panel, makeButton(look, text, [tapped = std::move(tapped)](MenuItem&) { tapped(); }), at);
}
/// The green "OK" of messages and rewards.
inline MenuItemFile* okButton(Node* panel, Vec2 at, std::function<void()> tapped,
                              const ButtonLook& look = {}) {
    return button(panel, look, "OK", at, std::move(tapped));
}
/// A button that is one picture.
inline MenuItemFile* pictureButton(Node* panel, const std::string& file, Vec2 at,
                                   std::function<void()> tapped) {
    return addItem(panel, MenuItemFile::create(file, [tapped = std::move(tapped)](MenuItem&) { tapped(); }),
                   at);
}

}  // namespace dov::kit
