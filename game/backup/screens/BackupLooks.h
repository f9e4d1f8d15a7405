#pragma once

#include <string>

#include "game/ui/FormField.h"
#include "game/ui/Kit.h"

namespace dov::backupLooks {

inline constexpr kit::Skin panel = kit::skins::likeMenu("images/start_inherit_bg.png");
inline constexpr Size panelSize{592, 798};
inline constexpr kit::Skin resetPanel = kit::skins::likeAlert("images/start_inherit_reset_bg.png");
inline constexpr Size resetPanelSize{540, 684};
inline constexpr kit::Skin resetField = kit::skins::field("images/start_inherit_reset_input_bg.png");
/// A box with a band for its heading.
inline constexpr kit::Skin headedBox{
    "images/menu_setting_backup_popup_item_bg.png", {0, 0, 36, 74}, {17, 55, 2, 2}};
inline constexpr Color caution{227, 59, 0};
inline constexpr int longestTypedId = 32;  // twice the id's length, to leave room for blanks
inline constexpr int longestTypedPassword = 30;

constexpr kit::ButtonLook green(float width, float fontSize) {
    return kit::green(width, fontSize).withFile("images/start_inherit_btn_bg.png").repeating();
}
constexpr kit::ButtonLook smallBrown(const char* file, float width, float fontSize, Vec2 captionOffset) {
    return {.skin = {file, {0, 0, 30, 50}, {14, 0, 2, 50}},
            .size = {width, 50},
            .caption = {.size = fontSize, .width = 0, .offset = captionOffset},
            .repeats = true};
}
// The two buttons of a form
inline constexpr kit::ButtonLook cancel =
    kit::green(224, 28).withFile("images/common_btn_green.png").closing();
inline constexpr kit::ButtonLook ok = kit::blue(224, 28).withFile("images/common_btn_blue.png");

std::string cancelText();
std::string okText();
std::string passwordText();
std::string resetTitle();

/// Adds an explanation across the panel, centred at that height.
void explain(Node* on, const std::string& words, float y);
/// Adds a field with its name above it. The panel's buttons are disabled while the player types.
EditBox* namedField(Node* on, const std::string& name, Vec2 nameAt, Vec2 at, const kit::FieldLook& look);
/// Returns the backup id in a field as the cloud knows it. Players type it with the blanks that the game
/// shows, in small letters, or in the full-width characters of a Japanese keyboard.
std::string typedId(const EditBox& field);

}  // namespace dov::backupLooks
