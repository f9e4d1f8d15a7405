/*
 * Supplies the texts, explanations and input fields that the backup popups have in common, and
 * turns a typed backup id into its plain form.
 */
#include "game/backup/screens/BackupLooks.h"

#include <cctype>

#include "engine/base/Utf8.h"
#include "engine/widget/Menu.h"
#include "game/app/LocalizedString.h"

namespace dov::backupLooks {

std::string cancelText() { return LocalizedString("common_cancel ", "キャンセル"); }

std::string okText() { return LocalizedString("common_ok", "OK"); }

std::string passwordText() {
    return LocalizedString("backup_password_enter_popup_password_label", "パスワード");
}

std::string resetTitle() {
    return LocalizedString("backup_password_reset_is_confirm_popup_title", "パスワード再設定");
}

// Leaves a margin of 40 on each side: on a panel 592 wide, the text is centred at 296 in a box 512
// wide.
void explain(Node* on, const std::string& words, float y) {
    const float width = on->size().width;
    kit::text(on, words, {width / 2, y}, {.box = {width - 80, 0}});
}

EditBox* namedField(Node* on, const std::string& name, Vec2 nameAt, Vec2 at, const kit::FieldLook& look) {
    kit::text(on, name, nameAt, {.size = 22, .color = {229, 124, 0}, .anchor = kit::leftMiddle});
    EditBox* const box = kit::field(on, at, look);
    // Holds the menu weakly, because the field's callbacks may run after the menu is gone.
    const auto enableButtons = [buttons = weak<Menu>(kit::menu(on))](bool isOn) {
        if (buttons) buttons->setEnabled(isOn);
    };
    box->onBegan([=] { enableButtons(false); });
    box->onEnded([=] { enableButtons(true); });
    return box;
}

std::string typedId(const EditBox& field) {
    // The full-width letters have the same order as ASCII, a fixed distance higher. So a
    // full-width small a becomes "a" here and "A" below.
    constexpr char32_t fullWidth = U'Ａ' - U'A';
    std::string id;
    for (const char32_t typed : utf8::decode(field.text())) {
        const int c = static_cast<int>(typed > fullWidth ? typed - fullWidth : typed);
        // The range check must come first, because isalnum is defined only for values of an
        // unsigned char. Blanks and signs are dropped, including the wide Japanese blank.
        if (c < 0x80 && std::isalnum(c)) id += static_cast<char>(std::toupper(c));
    }
    return id;
}

}  // namespace dov::backupLooks
