/*
 * Draws a panel of fixed size with the facts of one trap. `init` puts the background, name and
 * odds in place, then leaves the three animal rows to `addTargets` and the stars to `addLevel`.
 * The pieces are placed once, in the panel's own coordinates, and no pointers to them are kept, so
 * there is no way to update a single value later.
 */
#include "game/trap/screens/TrapStatusPanel.h"

#include "engine/base/Format.h"
#include "game/app/LocalizedString.h"
#include "game/trap/Trap.h"
#include "game/ui/Kit.h"

namespace dov {
namespace {

constexpr Size panelSize{544, 362};
constexpr Vec2 namePlace{274, 307};
constexpr Vec2 oddsPlace{148, 159};
constexpr Vec2 oddsCaptionPlace{147, 188};
constexpr Vec2 oddsValuePlace{153, 144};
constexpr float tagX = 322;
constexpr Vec2 tagCaption{42, 17};
constexpr float targetX = 422;
constexpr float levelY = 360;
constexpr const char* starFile = "images/hunt_trap_icon_level.png";
constexpr float starGap = 2;
constexpr int mostStars = 5;  // higher levels show one star and a number
constexpr Vec2 levelNumberOffset{25, -5};

}  // namespace

bool TrapStatusPanel::init(const Trap* trap) {
    if (!NineSlice::init("images/hunt_trap_bg_status.png", {0, 0, 82, 144}, {40, 99, 2, 2}, panelSize))
        return false;
    if (!trap) return true;
    kit::title(this, trap->getName(), namePlace, 34);
    kit::picture(this, "images/hunt_trap_bg_odds.png", oddsPlace);
    kit::body(this, LocalizedString("trap_scene_odds", "遭遇率"), oddsCaptionPlace);
    kit::text(this, format("%d%%", trap->getOdds()), oddsValuePlace, {.size = 48, .maxWidth = 112});
    addTargets(*trap);
    // `addLevel` draws its first star without looking at the level, so a level of 0 has to be kept
    // out here.
    if (trap->getLevel() > 0) addLevel(trap->getLevel());
    return true;
}

void TrapStatusPanel::addTargets(const Trap& trap) {
    // The names are matched to the rows by index: 0 is high, 1 is middle and 2 is low. The list
    // must therefore hold at least three names, in falling order of frequency.
    const std::vector<std::string> names = trap.getTargetNames();
    const auto addRow = [this](const char* tagFile, const std::string& frequency, float tagY,
                               const std::string& name, float nameY) {
        // The caption is a child of the tag picture, so `tagCaption` counts from the tag's corner,
        // while the animal's name is placed in the panel.
        kit::text(kit::picture(this, tagFile, {tagX, tagY}), frequency, tagCaption, 20);
        kit::text(this, name, {targetX, nameY}, {.size = 28, .maxWidth = 115});
    };
    addRow("images/hunt_trap_tag_high.png", LocalizedString("trap_scene_freq_high", "高確率"), 211, names[0],
           213);
    addRow("images/hunt_trap_tag_middle.png", LocalizedString("trap_scene_freq_mid", "中確率"), 157, names[1],
           159);
    addRow("images/hunt_trap_tag_low.png", LocalizedString("trap_scene_freq_low", "低確率"), 106, names[2],
           108);
}

void TrapStatusPanel::addLevel(int level) {
    Node* const label = kit::picture(this, "images/hunt_trap_label_level.png", {});
    Node* const first = kit::picture(this, starFile, {});
    const float width = first->size().width;
    label->setPosition((panelSize.width - width - starGap * static_cast<float>(level)) / 2, levelY);
    // This reads the label's bounds, so the label must already have its final position.
    first->setPosition(label->bounds().right() + starGap + width / 2, levelY - 1);
    if (level > mostStars) {
        kit::bitmapText(first, std::to_string(level), first->size().center() + levelNumberOffset,
                        "fonts/shopLevelNumber.fnt");
        return;
    }
    // The first star exists already, so level 3 adds two more, one and two steps of `width +
    // starGap` to its right. Level 1 adds none.
    for (int i = 1; i < level; ++i)
        kit::picture(this, starFile, first->position() + Vec2{static_cast<float>(i) * (width + starGap), 0});
}

}  // namespace dov
