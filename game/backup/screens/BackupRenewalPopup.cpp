/*
 * Builds a fixed notice whose single button only closes it. BackupPopup opens it over itself when
 * there is a backup time but no backup id.
 */
#include "game/backup/screens/BackupRenewalPopup.h"

#include "game/app/LocalizedString.h"
#include "game/backup/screens/BackupLooks.h"

namespace dov {
namespace {

constexpr kit::Skin panelSkin{"images/tutorial_popup_s_bg.png", {0, 0, 205, 125}, {105, 78, 2, 2}};

}  // namespace

bool BackupRenewalPopup::init() {
    if (!PopupBaseLayer::init()) return false;
    Node* const panel = kit::panel(contentLayer, {512, 716}, panelSkin);
    kit::title(panel, LocalizedString("backup_renewal_popup_title", "バックアップしよう！"), {255, 676}, 32);
    kit::picture(panel, "images/tutorial_backup_img_renewal.png", {254, 506});
    kit::text(panel, LocalizedString("backup_renewal_popup_desc", "バックアップ機能が新しくなったよ！"),
              {255, 373}, {.valign = VAlign::center, .box = {310, 150}});
    kit::text(panel,
              LocalizedString("backup_renewal_popup_caution",
                              "※以前までのバックアップは、\n今後利用できなくなる恐れがあります。\n"
                              "リニューアル後の機能で、早めの\nバックアップをお願いします。"),
              {255, 247}, 21, backupLooks::caution);
    // The button starts no backup. Closing the notice brings the player back to BackupPopup, whose
    // own button does that, so another place that opens this notice would need a way to the backup
    // as well.
    kit::button(panel, kit::green(422).withFile("images/tutorial_popup_l_btn_green.png"),
                LocalizedString("backup_renewal_popup_ok", "バックアップへ"), {256, 80},
                [this] { closeAlert(); });
    return true;
}

}  // namespace dov
