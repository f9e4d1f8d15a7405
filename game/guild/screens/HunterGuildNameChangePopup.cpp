/*
 * Lets the player edit the nickname and sends it to the service. The change button stays disabled
 * until an edit ends with a name that differs from the stored one. changeName starts the wait and
 * the request, and the answer arrives as an event that leads to showSuccess or showError. A
 * success closes the popup after its message, while an error leaves it open for another try.
 */
#include "game/guild/screens/HunterGuildNameChangePopup.h"

#include "engine/base/Format.h"
#include "game/app/LangManager.h"
#include "game/app/LocalizedString.h"
#include "game/core/tables/TextValues.h"
#include "game/guild/Events.h"
#include "game/guild/HunterGuildManager.h"
#include "game/ui/AlertView.h"
#include "game/ui/FormField.h"

namespace dov {
namespace {

constexpr Size panelSize{540, 464};
constexpr Vec2 titleAt{273, 422};
constexpr kit::Skin fieldSkin{"images/hunterguild_mypage_rename_input.png", {0, 0, 10, 10}, {4, 4, 2, 2}};
constexpr Size fieldSize{398, 76};
constexpr Vec2 fieldAt{270, 291};
constexpr Vec2 hintAt{271, 208};
constexpr Vec2 cancelAt{150, 94};
constexpr Vec2 changeAt{388, 94};
// The hint below the field names the same limit in its text, so both must change together.
constexpr int longestName = 8;

HunterGuildManager& guild() { return *HunterGuildManager::getInstance(); }

// The codes have their own meaning here: 10 and 11 stand for other errors than in the friend
// list's function of the same name.
std::string reasonFor(int code) {
    switch (code) {
        case 10:
            return LocalizedString("hunter_guild_name_change_popup_error_space_only",
                                   "文字を入力してください");
        case 11:
            return LocalizedString("hunter_guild_name_change_popup_error_invalid",
                                   "不正な文字が含まれています");
        default:
            return LocalizedString("hunter_guild_name_change_popup_error_other", "不明なエラーがおきました");
    }
}

}  // namespace

bool HunterGuildNameChangePopup::init() {
    if (!PopupBaseLayer::init()) return false;
    NineSlice* const panel =
        kit::panel(contentLayer, panelSize, kit::skins::likeMenu("images/hunterguild_mypage_bg.png"));
    kit::title(panel, LocalizedString("hunter_guild_name_change_popup_title", "ニックネーム"), titleAt, 32);
    // The look takes a bare pointer to the characters, so the string must stay alive while the
    // field is built.
    const std::string font = LangManager::getFontName();
    field = kit::field(panel, fieldAt,
                       {.skin = fieldSkin,
                        .size = fieldSize,
                        .fontSize = 34,
                        .maxLength = longestName,
                        .font = font.c_str()},
                       guild().getMyName());
    field->setText(guild().getMyName());
    kit::body(panel, LocalizedString("hunter_guild_name_change_popup_desc", "1〜8文字で入力してわん"),
              hintAt);

    kit::button(panel, kit::green(224, 30),
                LocalizedString("hunter_guild_name_change_popup_cancel", "キャンセル"), cancelAt,
                [this] { closeAlert(); });
    changeButton = kit::button(panel, kit::blue(224, 30).repeating(),
                               LocalizedString("hunter_guild_name_change_popup_change", "変更する"), changeAt,
                               [this] { changeName(); });
    changeButton->setEnabled(false);
    field->onEnded([this] {
        // The stored name is read at each edit. Typing a new name enables the button, and typing
        // the old one again disables it.
        if (!isClosing()) changeButton->setEnabled(field->text() != guild().getMyName());
    });

    on(events::didUpdateMyUserData, [this](const events::GuildOutcome& outcome) {
        // Other popups cause the same event, and an answer can come after the timeout. Without a
        // running wait, neither a success nor an error is shown.
        if (!answer.end()) return;
        if (outcome.did_succeed) {
            showSuccess();
        } else {
            showError(toInt(outcome.errorId));
        }
    });
    on(events::updateUserDataException, [this] { answer.fail(); });
    return true;
}

void HunterGuildNameChangePopup::changeName() {
    // The update carries the whole record, so the shared foods are copied along and only the name
    // differs.
    GuildUserData wanted = guild().getMyData();
    wanted.setName(field->text());
    // Must come before the request, since the handler drops an answer that finds no wait. The
    // texts are for a timeout or an exception, and a refusal with a code gets its own alert.
    answer.begin(
        {LocalizedString("hunter_guild_name_change_popup_error_title", "エラー"),
         LocalizedString("hunter_guild_name_change_popup_error_body", "通信中にエラーが発生しました")});
    guild().updateUserDataOnServer(wanted);
}

void HunterGuildNameChangePopup::showSuccess() {
    // The page below redraws its name on this event, before the message covers it.
    events::guildMyDataUpdate.send();
    AlertView::showMessageBox(
        LocalizedString("hunter_guild_name_change_popup_success_title", "更新"),
        LocalizedString("hunter_guild_name_change_popup_success_body", "名前を更新しました"),
        whileAlive(this, [this](int) { closeAlert(); }));
}

// No callback is passed, so dismissing the message returns the player to the field with the typed
// name. Code 11, for example, gives the default title "エラー:11".
void HunterGuildNameChangePopup::showError(int code) {
    AlertView::showMessageBox(
        format(LocalizedString("hunter_guild_name_change_popup_error_title_with_code", "エラー:%d"), code),
        reasonFor(code));
}

}  // namespace dov
