/*
 * Builds the popup that displays this save's backup id in a box, with one button that takes a
 * screenshot and one that closes the popup. The labels outside the box are kept as members, so
 * that the same popup can also announce the first backup. That change works on labels made by
 * init, so init has to succeed first.
 */
#include "game/backup/screens/BackupIdCheckPopup.h"

#include "game/app/LangManager.h"
#include "game/app/LocalizedString.h"
#include "game/backup/screens/BackupLooks.h"
#include "game/core/SystemData.h"
#include "game/services/SNSManager.h"

namespace dov {
namespace {

constexpr kit::ButtonLook saveLook =
    backupLooks::smallBrown("images/menu_setting_backup_popup_btn_brown.png", 266, 26, {3, 0});
constexpr kit::ButtonLook okLook = backupLooks::green(422, 34).withCaption({.offset = {-1, 2}});

// Splits the id by blanks to make it easier to copy by hand: "ABCDEFGHIJ" becomes "ABCD EFGH IJ".
// The last group may be shorter, and an empty id gives an empty text. The blanks do no harm when
// the id is typed in again, because backupLooks::typedId drops them.
std::string inGroupsOfFour(const std::string& id) {
    constexpr size_t group = 4;
    std::string shown;
    for (size_t at = 0; at < id.size(); at += group) shown += (at == 0 ? "" : " ") + id.substr(at, group);
    return shown;
}

}  // namespace

bool BackupIdCheckPopup::init() {
    if (!PopupBaseLayer::init()) return false;
    Node* const panel = kit::panel(contentLayer, {512, 716}, backupLooks::panel);
    title =
        kit::title(panel, LocalizedString("backup_id_check_popup_title", "バックアップID"), {260, 676}, 36);
    description = kit::body(panel,
                            LocalizedString("backup_id_check_popup_desc",
                                            "データを引き継ぎするときは\nバックアップIDが必要です。"),
                            {255, 562}, 24);
    caution = kit::text(panel,
                        LocalizedString("backup_id_check_popup_caution",
                                        "※IDは他人に知られないように\n大切に保管してください"),
                        {255, 462}, 22, backupLooks::caution);

    Node* const box = kit::nineSlice(panel, backupLooks::headedBox, {406, 216}, {255, 268});
    kit::body(box, LocalizedString("backup_id_check_popup_id_label", "バックアップID"), {203, 189});
    const ref<Label> id = Label::create(inGroupsOfFour(SystemData::create()->getBackupIdForAws()),
                                        LangManager::getFontNameForBackupId(), 28);
    // The colour is set only if kit::add reports that the label was added.
    if (kit::add(box, id, {203, 117})) id->setColor(kit::brown);

    // The screenshot is the saved picture, so the id has to be readable on the screen at that
    // moment.
    kit::button(panel, saveLook, LocalizedString("backup_id_check_popup_save", "画像を保存する"), {255, 208},
                [] { SNSManager::getInstance()->saveScreenShot(); });
    kit::button(panel, okLook, backupLooks::okText(), {256, 80}, [this] { closeAlert(); });
    return true;
}

// Call this after init, because the label pointers are null until then.
void BackupIdCheckPopup::changeToFirstBackupText() {
    title->setText(LocalizedString("backup_id_check_popup_title_first", "完了しました"));
    description->setText(LocalizedString(
        "backup_id_check_popup_desc_first",
        "初回バックアップが完了しました！\nデータを引き継ぎするときは\nバックアップIDが必要です。"));
    // The new description has three lines instead of two, so the caution moves down from 462 to
    // 443 to make room.
    caution->setPosition(255, 443);
}

}  // namespace dov
