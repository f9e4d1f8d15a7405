/*
 * Draws a level as a centred row of stars, or as a single star with a number.
 */
#include "game/shop/screens/LevelStars.h"

#include "game/ui/Kit.h"

namespace dov {
namespace {

constexpr const char* starFile = "images/shop_popup_icon_level.png";
constexpr int mostStars = 5;
constexpr Vec2 starToNumber{25, -5};

}  // namespace

void addLevelStars(Node& parent, int level, Vec2 middle, float shift) {
    if (level > mostStars) {
        Node* const star = kit::picture(&parent, starFile, middle + Vec2{shift, 0});
        kit::bitmapText(star, std::to_string(level), star->size().center() + starToNumber,
                        "fonts/shopLevelNumber.fnt");
        return;
    }
    // Level 0 or below draws nothing.
    for (int i = 0; i < level; ++i) {
        Node* const star = kit::picture(&parent, starFile, middle);
        // Level 4 gives -1.5, -0.5, 0.5 and 1.5 star widths, which keeps the row centred on
        // `middle`.
        const float fromMiddle = static_cast<float>(i) - static_cast<float>(level - 1) / 2;
        star->setPosition(middle + Vec2{fromMiddle * star->size().width, 0});
    }
}

}  // namespace dov
