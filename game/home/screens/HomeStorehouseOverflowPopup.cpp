/*
 * Builds a two-button alert whose body depends on whether the storehouse can still be expanded,
 * and whose second button leads through leaveHome to the storehouse tab of the restaurant.
 */
#include "game/home/screens/HomeStorehouseOverflowPopup.h"

#include "game/app/LocalizedString.h"
#include "game/home/screens/LeaveHome.h"
#include "game/restaurant/StorehouseManager.h"
#include "game/ui/AlertView.h"
#include "game/ui/Routes.h"

namespace dov {

void HomeStorehouseOverflowPopup::show() {
    const AlertView::Texts texts{
        LocalizedString("home_storehouse_overflow_popup_title", "食料庫がいっぱい"),
        StorehouseManager::canExpand()
            ? LocalizedString("home_storehouse_overflow_popup_body", "食材を売るか食料庫を拡張しよう！")
            : LocalizedString("home_storehouse_overflow_popup_body2",
                              "もうこれ以上拡張できないよ。\n料理を売って空きをつくろう！"),
        LocalizedString("home_storehouse_overflow_popup_cancel", "キャンセル"),
        LocalizedString("home_storehouse_overflow_popup_ok", "食料庫へ")};
    // An index other than the second does nothing here, so the player then stays at home.
    AlertView::showAlert(1, texts, [](int index) {
        if (index == AlertView::second)
            leaveHome([] { return routes::restaurant(routes::Tab::storehouse); }, 0.2f);
    });
}

}  // namespace dov
