/*
 * Draws the settings as a scrolling table from one fixed list of rows. rows() holds texts and
 * actions, cellAt() fills a new or reused cell from the row of its index, and cellTouched() runs
 * the `open` of that row. Switch rows leave `open` empty, because their toggle button calls `turn`
 * itself.
 */
#include "game/app/screens/SettingPopup.h"

#include <functional>

#include "engine/app/Application.h"
#include "engine/scene/Director.h"
#include "game/app/LocalizedString.h"
#include "game/app/SoundManager.h"
#include "game/backup/screens/BackupPopup.h"
#include "game/core/Hosts.h"
#include "game/services/LocalNotificationManager.h"
#include "game/services/WebPages.h"
#include "game/ui/Kit.h"
#include "game/ui/MenuToggleSprite.h"
#include "game/ui/Routes.h"

namespace dov {
namespace {

// The 32 x 32 picture splits into 15 + 2 + 15 on both axes, so the middle 2 points stretch and the
// corners keep their shape.
constexpr kit::Skin rowSkin{"images/menu_setting_cell.png", {0, 0, 32, 32}, {15, 15, 2, 2}};
constexpr Size rowSize{522, 120};
// 618 / 120 shows a little over five rows at once. The 11 rows need 11 x 120 = 1320 points, so the
// rest has to scroll.
constexpr Size listSize{520, 618};

/// A row of the list. Rows with a switch set `isOn` and `turn`, other rows set `open`.
struct Row {
    const char* key;
    const char* text;
    std::function<void()> open;
    std::function<bool()> isOn = {};
    std::function<void(bool)> turn = {};
};

// The page is captured by value, and its URL is looked up on the tap, not when the list is built.
std::function<void()> read(WebPage page) {
    return [page] { director().pushScene(routes::webPage(getURL(page))); };
}

// Built on the first call and then kept. It stores keys and default texts; setCell() looks up the
// translation whenever it fills a cell.
const std::vector<Row>& rows() {
    static const std::vector<Row> all = {
        {"setting_popup_cell_sound", "BGM・SE", {}, SoundManager::canPlaySound, SoundManager::toggleSound},
        {"setting_popup_cell_push",
         "PUSH通知",
         {},
         LocalNotificationManager::canSendLocalNotification,
         LocalNotificationManager::toggleNotification},
        {"setting_popup_cell_backup", "データバックアップ", [] { BackupPopup::create()->show(); }},
        {"setting_popup_cell_review", "アプリを評価する", [] { openUrl(hosts::store); }},
        {"setting_popup_cell_help", "ヘルプ", read(WebPage::Help)},
        {"setting_popup_cell_credit", "クレジット", read(WebPage::Credit)},
        {"setting_popup_cell_terms", "利用規約", read(WebPage::Terms)},
        {"setting_popup_cell_privacy", "プライバシーポリシー", read(WebPage::Privacy)},
        {"setting_popup_cell_comm", "特定商取引法上の表記", read(WebPage::Commercial)},
        {"setting_popup_cell_license", "ライセンス", read(WebPage::License)},
        {"setting_popup_cell_twitter", "公式Twitter", [] { openUrl(hosts::officialAccount); }},
    };
    return all;
}

class SettingPopupCell : public Made<SettingPopupCell, TableCell> {
  public:
    void setCell(const Row& row) {
        // A reused cell still holds the children of its former row, and the new row would be drawn
        // over them.
        removeAllChildren();
        kit::nineSlice(this, rowSkin, {504, 96}, rowSize.center());
        kit::text(this, LocalizedString(row.key, row.text), {30, rowSize.height / 2}, 30)
            ->setAnchor({0, 0.5f});
        // Only `turn` is tested, so a row that sets it must set `isOn` too: calling an empty
        // std::function throws.
        if (!row.turn) return;
        const ref<MenuToggleSprite> button = MenuToggleSprite::create();
        if (!button) return;
        button->setAnchor({1, 0.5f});
        button->setPosition(rowSize.width - 20, rowSize.height / 2);
        button->toggle(row.isOn());
        button->setCallback(row.turn);
        addChild(button);
    }
};

}  // namespace

bool SettingPopup::init() {
    if (!MenuBasePopup::init(LocalizedString("setting_popup_title", "各種設定"))) return false;
    kit::text(menuPanel, LocalizedString("setting_popup_desc", "アプリの各種設定などができるよ"),
              {panelSize.width / 2, panelSize.height - 120}, 25);
    const ref<TableView> list = TableView::create(static_cast<TableSource&>(*this), listSize);
    list->setDirection(ScrollView::Direction::vertical);
    list->setPosition((panelSize.width - listSize.width) / 2, 10);
    menuPanel->addChild(list);
    return true;
}

int SettingPopup::cellCount(TableView&) { return static_cast<int>(rows().size()); }
Size SettingPopup::cellSize(TableView&, int) { return rowSize; }

ref<TableCell> SettingPopup::cellAt(TableView& table, int index) {
    ref<TableCell> cell = table.reuse();
    if (!cell) cell = SettingPopupCell::create();
    static_cast<SettingPopupCell&>(*cell).setCell(rows()[index]);
    return cell;
}

void SettingPopup::cellTouched(TableView&, TableCell& cell) {
    SoundManager::playSE("sounds/6_se_select.mp3");
    // A touch on a switch row ends here with only the sound.
    if (const auto& open = rows()[cell.index()].open) open();
}

}  // namespace dov
