/*
 * Draws a centred row of marks, or a single mark and a number when the level exceeds five.
 */
#include "game/hunt/screens/map/LevelMarks.h"

#include "game/ui/Kit.h"

namespace dov {

void addLevelMarks(Node* parent, int level, const std::string& markFile, Vec2 at) {
    constexpr int mostMarks = 5;
    if (level > mostMarks) {
        kit::picture(parent, markFile, at + Vec2{-5, 0});
        kit::bitmapText(parent, std::to_string(level), at + Vec2{20, -5}, "fonts/shopLevelNumber.fnt");
        return;
    }
    for (int i = 0; i < level; ++i) {
        Sprite* const mark = kit::picture(parent, markFile, at);
        // Three marks stand at -1, 0 and 1 widths from the middle, two at -0.5 and 0.5.
        const float fromMiddle = static_cast<float>(i) - static_cast<float>(level - 1) / 2;
        mark->setPosition(at.x + fromMiddle * mark->size().width, at.y);
    }
}

}  // namespace dov
