#pragma once

#include <functional>
#include <string>
#include <typeinfo>

#include "engine/graphics/NineSlice.h"
#include "engine/graphics/Sprite.h"
#include "engine/text/BitmapLabel.h"
#include "engine/text/Label.h"
#include "game/ui/MenuItemFile.h"

namespace dov::kit {

// The pieces that screens and popups are built from. Most functions here make a piece, add it to its parent
// and return it; positions are in the parent's coordinates. Only `add` and `addItem` can return nullptr. The
// others log an error for a missing picture or parent, but still return a piece, so screens need no null
// checks.

inline constexpr Color brown{115, 64, 20};  // the usual colour of texts
inline constexpr Color red{255, 0, 0};
inline constexpr Color greenOutline{62, 104, 12};
inline constexpr Color blueOutline{20, 110, 144};
inline constexpr Color brownOutline{141, 73, 15};

// Pictures

/// A picture and how it is cut and stretched as a nine-slice.
struct Skin {
    const char* file = "";
    Rect cut{};
    Rect center{};
};
namespace skins {
inline constexpr Skin alert{"images/common_alert_bg.png", {0, 0, 233, 126}, {119, 79, 2, 2}};
inline constexpr Skin menu{"images/menu_bg.png", {0, 0, 285, 126}, {145, 79, 2, 2}};
inline constexpr Skin greenButton{"images/common_alert_btn_green.png", {0, 0, 110, 88}, {51, 0, 2, 88}};
inline constexpr Skin blueButton{"images/common_alert_btn_blue.png", {0, 0, 110, 88}, {51, 0, 2, 88}};
/// Other pictures in the usual cuts: a small panel, a large one, a box on a panel and a button.
constexpr Skin likeAlert(const char* file) { return {file, alert.cut, alert.center}; }
constexpr Skin likeMenu(const char* file) { return {file, menu.cut, menu.center}; }
constexpr Skin box(const char* file) { return {file, {0, 0, 36, 36}, {17, 17, 2, 2}}; }
constexpr Skin button(const char* file) { return {file, {0, 0, 109, 88}, {48, 0, 2, 88}}; }
}  // namespace skins

inline constexpr int panelTag = 1234;

NineSlice* nineSlice(Node* parent, const Skin& skin, Size size, Vec2 at);
/// A popup's panel in the middle of the visible screen.
NineSlice* panel(Node* parent, Size size, const Skin& skin = skins::alert);
Sprite* picture(Node* parent, const std::string& file, Vec2 at, float scale = 1);
Sprite* pictureInMiddle(Node* parent, const std::string& file);
void logMissing(const Node* parent, const std::type_info& piece);
/// Adds a node that was made elsewhere: `kit::add(panel, NewSprite::create(), {372, 132})`. Returns nullptr
/// and logs an error if there is no parent, or no piece because its `init` failed.
template <class Piece>
Piece* add(Node* parent, const ref<Piece>& piece, Vec2 at, int z = 0) {
    if (!parent || !piece) return logMissing(parent, typeid(Piece)), nullptr;
    piece->setPosition(at);
    parent->addChild(piece, z);
    return piece;
}

// Texts

/// Anchors of labels that begin or end at their position.
inline constexpr Vec2 leftMiddle{0, 0.5f};
inline constexpr Vec2 rightMiddle{1, 0.5f};

/// The look of a text: `kit::text(row, name, {122, 47}, {.size = 28, .maxWidth = 265})`
struct TextLook {
    float size = 26;
    Color color = brown;
    Vec2 anchor{0.5f, 0.5f};
    Align align = Align::center;  // of the lines
    VAlign valign = VAlign::top;  // in the box
    Size box{};                   // wraps at its width
    float spacing = 0;            // after each letter
    float lineHeight = 0;
    float maxWidth = 0;  // a wider text gets a smaller size
    Color outline = brown;
    float outlineWidth = 0;
    int opacity = 255;
};
/// A text in the game's font.
Label* text(Node* parent, const std::string& words, Vec2 at, const TextLook& look);
Label* text(Node* parent, const std::string& words, Vec2 at, float size, Color color = brown);
/// A popup's heading and its message.
inline Label* title(Node* panel, const std::string& words, Vec2 at, float size = 33) {
    return text(panel, words, at, size);
}
inline Label* body(Node* panel, const std::string& words, Vec2 at, float size = 26) {
    return text(panel, words, at, size);
}
/// A text in a bitmap font such as "fonts/shopLevelNumber.fnt".
BitmapLabel* bitmapText(Node* parent, const std::string& words, Vec2 at, const std::string& font,
                        Vec2 anchor = {0.5f, 0.5f});

/// The look of a caption, by default white with an outline, as on most buttons.
struct CaptionLook {
    float size = 34;
    Color outline = greenOutline;
    float width = 4;  // of the outline; 0 is none
    Vec2 offset{};    // relative to the text's position, on a button its middle
    Align align = Align::center;
    float lineHeight = 0;
    float spacing = 0;
    Color color = colors::white;
};
Label* caption(Node* parent, const std::string& words, Vec2 at, const CaptionLook& look = {});

// Buttons

/// The menu that holds a panel's buttons, at its lower left corner; made at the first call.
Menu* menu(Node* panel);
template <class Item>
Item* addItem(Node* panel, const ref<Item>& item, Vec2 at) {
    return add(menu(panel), item, at);
}

/// The look of a button: `kit::green(224, 30).closing()`. Start with `green`, `blue` or `plain`, and add the
/// rest.
struct ButtonLook {
    Skin skin = skins::greenButton;  // without a cut, the whole picture in its own size
    Size size{454, 88};
    CaptionLook caption{};
    bool repeats = false;
    bool closes = false;
    const char* icon = nullptr;
    Vec2 iconAt{};

  private:
    // Defined before its first use, because clang otherwise rejects the constants made with it.
    template <class Value>
    constexpr ButtonLook with(Value ButtonLook::* member, const Value& value) const {
        ButtonLook look = *this;
        look.*member = value;
        return look;
    }

  public:
    /// Lets the button fire at every tap. Others fire once, until `enableTappedFlag` is called.
    constexpr ButtonLook repeating() const { return with(&ButtonLook::repeats, true); }
    /// Lets the button play the close sound.
    constexpr ButtonLook closing() const { return with(&ButtonLook::closes, true); }
    constexpr ButtonLook withSkin(const Skin& other) const { return with(&ButtonLook::skin, other); }
    /// Uses another picture with the usual cut of buttons.
    constexpr ButtonLook withFile(const char* file) const { return withSkin(skins::button(file)); }
    constexpr ButtonLook withCaption(const CaptionLook& other) const {
        return with(&ButtonLook::caption, other);
    }
    /// Adds an icon. `captionOffset` moves the caption out of its way.
    constexpr ButtonLook withIcon(const char* file, Vec2 at, Vec2 captionOffset, float lineHeight = 0) const {
        ButtonLook look = with(&ButtonLook::icon, file).with(&ButtonLook::iconAt, at);
        look.caption.offset = captionOffset;
        look.caption.align = Align::left;
        look.caption.lineHeight = lineHeight;
        return look;
    }
};
constexpr ButtonLook green(float width = 454, float fontSize = 34) {
    return {skins::greenButton, {width, 88}, {fontSize, greenOutline}};
}
constexpr ButtonLook blue(float width = 454, float fontSize = 34) {
    return {skins::blueButton, {width, 88}, {fontSize, blueOutline}};
}
/// An unstretched picture, with a caption without an outline.
constexpr ButtonLook plain(const char* file, float fontSize = 22, Color color = brown, Vec2 offset = {}) {
    return {{file}, {}, {.size = fontSize, .width = 0, .offset = offset, .color = color}};
}

ref<MenuItemFile> makeButton(const ButtonLook& look, const std::string& words, MenuItem::Callback tapped);
MenuItemFile* button(Node* panel, const ButtonLook& look, const std::string& words, Vec2 at,
                     std::function<void()> tapped);
inline MenuItemFile* okButton(Node* panel, Vec2 at, std::function<void()> tapped,
                              const ButtonLook& look = {}) {
    return button(panel, look, "OK", at, std::move(tapped));
}
inline MenuItemFile* pictureButton(Node* panel, const std::string& file, Vec2 at,
                                   std::function<void()> tapped) {
    return button(panel, plain(file.c_str()), "", at, std::move(tapped));
}

/// The brown buttons that hang below the middle of a panel and play the close sound. `y` is their middle.
inline constexpr float belowPanel = -70;
MenuItemFile* closeButton(Node* panel, std::function<void()> tapped, float y = belowPanel);
MenuItemFile* cancelButton(Node* panel, std::function<void()> tapped, float y = belowPanel);
MenuItemFile* brownButton(Node* panel, const std::string& words, std::function<void()> tapped,
                          float y = belowPanel);

}  // namespace dov::kit
