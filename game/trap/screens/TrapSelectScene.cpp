/*
 * Lists the player's traps and installs the one whose row is tapped. A successful installation
 * shows a message, and closing that message also closes this list.
 */
#include "game/trap/screens/TrapSelectScene.h"

#include "game/app/Events.h"
#include "game/app/LocalizedString.h"
#include "game/app/SoundManager.h"
#include "game/trap/TrapManager.h"
#include "game/trap/screens/TrapSelectCell.h"
#include "game/ui/AlertView.h"
#include "game/ui/Kit.h"
#include "game/ui/paging/ListView.h"

namespace dov {
namespace {

// If the trap can't be installed, no message appears, so the list stays open for another choice.
void install(int trapId) {
    SoundManager::playSE("sounds/6_se_select.mp3");
    if (!TrapManager::getInstance()->installTrap(trapId)) return;
    AlertView::showMessageBox(LocalizedString("trap_select_change_popup_title", "わなの設置"),
                              LocalizedString("trap_select_change_popup_body", "わなを設置しました！"));
}

}  // namespace

bool TrapSelectScene::init() {
    // The row functions each copy these ids, so they outlive init, and a tapped index means the
    // same trap as the row drawn for it.
    const std::vector<int> ids = TrapManager::getInstance()->getAllOwnTrapIds();
    // TrapHomeScene listens to the same event and then shows the new trap.
    on(events::alertCallback, [this] { closeAlert(); });
    return TrapListPopup::init(
        "images/hunt_trap_setup_bg.png", LocalizedString("trap_select_scene_title", "どれを設置する？"),
        LocalizedString("trap_select_scene_desc", "罠はショップで購入と強化ができるわん"),
        {.height = 190,
         .count = [ids] { return static_cast<int>(ids.size()); },
         .fill = [ids](Node& row,
                       int index) { kit::add(&row, TrapSelectCell::create(ids[index]), {300, 92}); },
         .tapped =
             [this, ids](int index) {
                 // A check hour has passed since the list was opened: another trap would discard the catch.
                 if (TrapManager::didPassedTrapTerm()) return closeAlert();
                 install(ids[index]);
             }});
}

}  // namespace dov
