/*
 * Draws one trap as a row for the selection list. init looks up the trap and picks the background
 * according to whether it is installed, then adds the level, the odds and the targets. The row
 * shows the state at the time it was built and doesn't follow later changes.
 */
#include "game/trap/screens/TrapSelectCell.h"

#include "engine/base/Format.h"
#include "game/app/LocalizedString.h"
#include "game/trap/TrapManager.h"
#include "game/ui/AlertView.h"
#include "game/ui/Kit.h"

namespace dov {
namespace {

constexpr Size cellSize{500, 164};
constexpr Vec2 badgePlace{488, 148};
constexpr Vec2 namePlace{155, 146};
constexpr Vec2 picturePlace{82, 67};
constexpr Vec2 levelCaptionPlace{182, 101};
constexpr Vec2 firstStar{210, 100};
constexpr int mostStars = 5;  // higher levels show one star and a number
constexpr Vec2 oddsPlace{169, 50.5f};
constexpr Vec2 targetsCaptionPlace{404, 141};
constexpr Vec2 firstTarget{355, 107};
constexpr float targetGap = 5;
constexpr Vec2 buttonPlace{82, 30};
constexpr int buttonTag = 10;

}  // namespace

bool TrapSelectCell::init(int trapId) {
    trap = TrapManager::getInstance()->getTrap(trapId);
    // This must come before isInstalled and the add methods, which all use the trap without
    // testing it.
    if (!trap) return false;
    const char* const file =
        isInstalled() ? "images/hunt_trap_setup_cell_set.png" : "images/hunt_trap_setup_cell.png";
    if (!NineSlice::init(file, {0, 0, 226, 71}, {17, 36, 2, 2}, cellSize)) return false;
    if (isInstalled()) kit::picture(this, "images/hunt_trap_setup_icon_set.png", badgePlace);
    kit::text(this, trap->getName(), namePlace, 22, isInstalled() ? kit::brown : colors::white);
    kit::picture(this, format("images/illust_trap_s_%d.png", trapId), picturePlace);
    addLevel();
    addOdds();
    addTargets();
    return true;
}

bool TrapSelectCell::isInstalled() const { return trap->getId() == TrapManager::getCurrentTrapId(); }

// Shows the level as stars. Level 0 gives one unlit star, level 3 three lit ones, and level 6 one
// lit star followed by the number 6.
void TrapSelectCell::addLevel() {
    kit::picture(this, "images/hunt_trap_setup_label_level.png", levelCaptionPlace);
    const int level = trap->getLevel();
    const char* const file =
        level > 0 ? "images/hunt_trap_setup_icon_level_on.png" : "images/hunt_trap_setup_icon_level_off.png";
    const float width = kit::picture(this, file, firstStar)->size().width;
    if (level > mostStars) {
        // The number starts at the right edge of the star, half a width from its centre.
        kit::bitmapText(this, std::to_string(level), firstStar + Vec2{width / 2, -5},
                        "fonts/shopLevelNumber.fnt", kit::leftMiddle);
        return;
    }
    // The first star is already there, so the loop adds level - 1 more. With stars 20 wide, the
    // third one is at 210 + 2 * 20 = 250.
    for (int i = 1; i < level; ++i)
        kit::picture(this, file, firstStar + Vec2{static_cast<float>(i) * width, 0});
}

void TrapSelectCell::addOdds() {
    const int bonus = trap->getBonusNum();
    // The first text ends with a line break, so the odds and the amount stand on two lines. A
    // bonus of 0 is described as the normal amount.
    const std::string words =
        format(LocalizedString("trap_select_cell_freq", "遭遇率: %d%%\n"), trap->getOdds()) +
        (bonus > 0 ? format(LocalizedString("trap_select_cell_bonus", "獲得量: +%d個"), bonus)
                   : LocalizedString("trap_select_cell_normal", "獲得量: 通常"));
    kit::text(this, words, oddsPlace, {.size = 18, .anchor = kit::leftMiddle, .align = Align::left});
}

void TrapSelectCell::addTargets() {
    kit::caption(this, LocalizedString("trap_select_cell_target", "ターゲット"), targetsCaptionPlace,
                 {18, kit::brown, 3});
    const std::vector<std::string> names = trap->getTargetNames();
    // The names are matched to the icons by order: frequent, middling, rare. The list must hold at
    // least three, because the loop takes one for each icon without checking for the end.
    auto name = names.begin();
    Vec2 at = firstTarget;
    for (const char* frequency : {"high", "middle", "low"}) {
        const Size icon =
            kit::picture(this, format("images/hunt_trap_setup_icon_%s.png", frequency), at)->size();
        kit::text(this, *name++, at + Vec2{icon.width / 2 + targetGap, 0},
                  {.size = 23, .anchor = kit::leftMiddle, .maxWidth = 100});
        // Each line moves down by its icon's height and the gap: icons 30 high are centred at 107,
        // 72 and 37.
        at.y -= icon.height + targetGap;
    }
}

void TrapSelectCell::setButton() {
    const std::string words = isInstalled() ? LocalizedString("trap_select_cell_set", "設置中")
                                            : LocalizedString("trap_select_cell_change", "変更");
    MenuItem* const button = kit::button(this, kit::green(140, 24), words, buttonPlace, [this] {
        // The message appears only if the trap was really installed.
        if (!TrapManager::getInstance()->installTrap(trap->getId())) return;
        AlertView::showMessageBox(
            LocalizedString("trap_select_cell_change_popup_title", "わなの設置"),
            LocalizedString("trap_select_cell_change_popup_body", "わなを設置しました！"));
    });
    button->setTag(buttonTag);
    // The installed trap's button stays visible as a label but can't be pressed.
    button->setEnabled(!isInstalled());
}

}  // namespace dov
