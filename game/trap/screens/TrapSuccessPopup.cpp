/*
 * Extends the hunt's result popup for a catch by trap, with a line in the meat frame that names
 * the trap's bonus.
 */
#include "game/trap/screens/TrapSuccessPopup.h"

#include "engine/base/Format.h"
#include "game/app/LocalizedString.h"
#include "game/trap/TrapManager.h"
#include "game/ui/Kit.h"

namespace dov {

bool TrapSuccessPopup::init(int targetId, int count, int weight, bool isBig, int trapId) {
    const Trap* const trap = TrapManager::getInstance()->getTrap(trapId);
    // `meatLabel` and `meatFrame` are used only after the base `init` has succeeded. An unknown
    // trap fails before the base builds anything.
    if (!trap || !HuntSuccessPopup::init(TrapResult, targetId, count, weight, isBig)) return false;
    meatLabel->setPosition(meatLabel->position() - Vec2{0, 30});
    if (const int bonus = trap->getBonusNum(); bonus != 0) {
        kit::text(meatFrame,
                  format(LocalizedString("trap_success_popup_bonus", "(罠アイテムボーナス: +%d個)"), bonus),
                  {meatFrame->size().width / 2, 90}, {.size = 20, .opacity = 200});
    }
    return true;
}

}  // namespace dov
