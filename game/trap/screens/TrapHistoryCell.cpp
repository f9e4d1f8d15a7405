/*
 * Draws one stored check result as a row: the background and text colours depend on whether
 * something was caught, then the trap's icon and name, the time and the result text are laid over
 * it.
 */
#include "game/trap/screens/TrapHistoryCell.h"

#include "engine/base/Format.h"
#include "game/trap/TrapHistoryManager.h"
#include "game/trap/TrapManager.h"
#include "game/ui/Kit.h"

namespace dov {
namespace {

constexpr Size cellSize{470, 106};
constexpr Vec2 iconPlace{0, 53};
constexpr Vec2 nameCorner{65, 103};
constexpr Vec2 timeCorner{460, 101};
constexpr Vec2 resultPlace{65, 45};
constexpr Size resultBox{380, 83};

}  // namespace

bool TrapHistoryCell::init(const TrapHistory& hour) {
    // The rare event counts as a catch here, so it gets the highlighted look too.
    const bool isCatch =
        hour.resultType == TrapHistoryManager::success || hour.resultType == TrapHistoryManager::rareEvent;
    const char* const file =
        isCatch ? "images/hunt_trap_history_cell_get.png" : "images/hunt_trap_history_cell.png";
    if (!NineSlice::init(file, {0, 0, 36, 56}, {17, 37, 2, 2}, cellSize)) return false;
    const Color heading = isCatch ? kit::brown : colors::white;
    // A trap id without a record leaves out the icon and the name; the time and the result still
    // appear.
    if (const Trap* trap = TrapManager::getInstance()->getTrap(hour.trapId)) {
        kit::picture(this, format("images/illust_trap_s_%d.png", hour.trapId), iconPlace);
        kit::text(this, trap->getName(), nameCorner, {.size = 25, .color = heading, .anchor = {0, 1}});
    }
    kit::text(this, hour.time, timeCorner, {.size = 20, .color = heading, .anchor = {1, 1}});
    // The box is 83 high, which leaves room for three lines of 25.
    kit::text(this, hour.result, resultPlace,
              {.size = 22,
               .anchor = kit::leftMiddle,
               .align = Align::left,
               .valign = VAlign::center,
               .box = resultBox,
               .lineHeight = 25,
               .opacity = isCatch ? 255 : 150});
    return true;
}

}  // namespace dov
