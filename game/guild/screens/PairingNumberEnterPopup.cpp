/*
 * Shows a keypad and collects the typed digits as text, so leading zeros survive. Each key edits
 * the number through changeDisplay(), and "OK" hands it to the callback.
 */
#include "game/guild/screens/PairingNumberEnterPopup.h"

#include "game/app/LocalizedString.h"
#include "game/ui/Kit.h"

namespace dov {
namespace {

constexpr kit::Skin panelSkin{"images/hunterguild_friendlist_add_bg.png", {0, 0, 205, 126}, {104, 79, 2, 2}};
constexpr Size panelSize{512, 718};
constexpr Vec2 titleAt{255, 678};
constexpr Vec2 leadAt{257, 597};
constexpr kit::Skin frameSkin{"images/hunterguild_friendlist_add_input.png", {0, 0, 28, 28}, {13, 13, 2, 2}};
constexpr Size frameSize{406, 74};
constexpr Vec2 frameAt{255, 515};
constexpr Vec2 numberAt{28, 37};
constexpr float closeY = -60;

constexpr Vec2 topMiddleKey{256, 394};
constexpr Vec2 keyStep{134 + 15, -100};
constexpr kit::ButtonLook keyLook =
    kit::plain("images/hunterguild_friendlist_add_btn_green.png", 44, {61, 90, 25}).repeating();
constexpr kit::ButtonLook okLook =
    kit::plain("images/hunterguild_friendlist_add_btn_blue.png")
        .withCaption({.size = 34, .outline = kit::blueOutline, .offset = {0, 1}})
        .repeating();
constexpr Vec2 deleteIconAt{65, 45};
// The waiting scene accepts issued numbers of up to 11 digits, so lowering this limit alone could
// make a valid number impossible to enter.
constexpr size_t mostDigits = 11;

/// Keys are numbered from 0, row by row.
Vec2 placeOfKey(int key) {
    // Column -1, 0 or 1 counts from the middle one, and rows go downward. Key 5 has column 1 and
    // row 1, which gives (256 + 149, 394 - 100) = (405, 294).
    const int column = key % 3 - 1;
    const int row = key / 3;
    return topMiddleKey + Vec2{keyStep.x * static_cast<float>(column), keyStep.y * static_cast<float>(row)};
}

}  // namespace

bool PairingNumberEnterPopup::init() {
    if (!PopupBaseLayer::init()) return false;
    NineSlice* const panel = kit::panel(contentLayer, panelSize, panelSkin);
    kit::title(panel, LocalizedString("pairing_number_enter_popup_title", "友達を追加"), titleAt, 34);
    kit::body(panel, LocalizedString("pairing_number_enter_popup_desc", "待ち合わせ番号を入れるわん！"),
              leadAt, 27);
    numberLabel = kit::text(kit::nineSlice(panel, frameSkin, frameSize, frameAt), "", numberAt,
                            {.size = 40, .color = colors::white, .anchor = kit::leftMiddle});
    addKeys(panel);
    kit::closeButton(panel, [this] { closeAlert(); }, closeY);
    return true;
}

void PairingNumberEnterPopup::addKeys(Node* panel) {
    // These three fill the fourth row, after the digits 1 to 9 on keys 0 to 8.
    enum { deleteKey = 9, zeroKey, okKey };
    for (int digit = 0; digit <= 9; ++digit) {
        const std::string caption = std::to_string(digit);
        // The caption is captured by copy, because the loop's string is gone by the time a key is
        // pressed.
        kit::button(panel, keyLook, caption, placeOfKey(digit == 0 ? zeroKey : digit - 1), [this, caption] {
            if (digits.size() < mostDigits) changeDisplay(digits + caption);
        });
    }
    kit::button(panel,
                keyLook.withIcon("images/hunterguild_friendlist_add_icon_delete.png", deleteIconAt, {}), "",
                placeOfKey(deleteKey), [this] {
                    // An empty number has to be left alone, since its size minus 1 would wrap
                    // around to a huge value.
                    if (!digits.empty()) changeDisplay(digits.substr(0, digits.size() - 1));
                });
    kit::button(panel, okLook, "OK", placeOfKey(okKey), [this] {
        if (!digits.empty() && enterCallback) enterCallback(digits);
    });
}

void PairingNumberEnterPopup::changeDisplay(const std::string& typed) {
    // The text and the label change together here, so "OK" sends exactly what is shown.
    digits = typed;
    numberLabel->setText(digits);
}

}  // namespace dov
