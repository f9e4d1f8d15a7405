/*
 * Moves a fixed set of 15 sprites as a loop of 15 x 135 = 2025 points. `init` fills the sprites
 * with the first dishes, and `update` shifts them and gives each one that leaves the screen the
 * next dish id. Ids are taken in turn and start over at the end, so a short list simply repeats.
 */
#include "game/progress/screens/goals/DishRow.h"

#include <cmath>

#include "engine/scene/Director.h"
#include "game/ui/FoodPicture.h"

namespace dov {
namespace {

constexpr int spriteCount = 15;
constexpr float firstX = 89;
constexpr float dishMargin = 135;
constexpr float dishScale = 0.8f;

}  // namespace

bool DishRow::init(std::vector<int> ids, float pointsPerSecond) {
    // `nextDish` divides by the number of ids, so an empty list must stop here.
    if (ids.empty()) return false;
    dishIds = std::move(ids);
    speed = pointsPerSecond;
    for (int i = 0; i < spriteCount; ++i) {
        Sprite* const dish = kit::food(this, nextDish(), {firstX + dishMargin * static_cast<float>(i), 0});
        dish->setScale(0);
        dish->run(scaleTo(0.5f, dishScale).ease(ease::backOut));
        sprites.push_back(dish);
    }
    scheduleUpdate();
    return true;
}

void DishRow::update(float seconds) {
    const Rect screen{director().visibleOrigin(), director().visibleSize()};
    for (Sprite* const dish : sprites) {
        float x = dish->position().x + speed * seconds;
        const float halfWidth = dish->size().width / 2;
        // Compares x with screen coordinates, so the row itself has to stand at x 0.
        if (speed < 0 ? x < screen.x - halfWidth : x > screen.right() + halfWidth) {
            // Shifting by the whole loop keeps the gaps at 135 points. Going left, a sprite at -60
            // returns at 1965; going right, one at 1979 returns at -46. The loop has to be wider
            // than the screen plus a dish, or sprites would jump in view.
            x -= std::copysign(dishMargin * spriteCount, speed);
            dish->setPicture(kit::foodFile(nextDish()));
        }
        dish->setPosition(x, 0);
    }
}

}  // namespace dov
