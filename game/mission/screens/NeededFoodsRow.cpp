/*
 * Builds a centred row of boxes from a list of needed foods. For each need the row looks up the
 * food, adds a node at the next corner and fills it with picture, count plate, tick and optional
 * name. The stock is read while building, so a finished row does not follow later changes.
 */
#include "game/mission/screens/NeededFoodsRow.h"

#include "game/core/FoodManager.h"
#include "game/ui/FoodPicture.h"

namespace dov {
namespace {

/// Every screen has room for this many foods; a longer row is scaled down to fit.
constexpr float room = 3;
constexpr float plateMargin = 8;
constexpr Vec2 shortStockOffset{-10, 0};

void addCount(Node* plate, int stock, int need, float size) {
    const Vec2 middle = plate->size().center();
    if (stock >= need) {
        kit::text(plate, format("%d/%d", stock, need), middle,
                  {.size = size, .maxWidth = plate->size().width - plateMargin});
        return;
    }
    // The stock and the need are separate labels because only the stock is red. The second starts
    // at the right edge of the first, so a longer stock pushes it along.
    const Label* const owned =
        kit::text(plate, std::to_string(stock), middle + shortStockOffset, size, kit::red);
    kit::text(plate, format("/%d", need), {owned->bounds().right(), middle.y},
              {.size = size, .anchor = kit::leftMiddle});
}

void fillBox(Node* box, const Foods& food, int need, const NeededFoodLook& look) {
    kit::food(box, food.getId(), {look.box / 2, look.box / 2}, kit::FoodSize::small, look.pictureScale);
    Sprite* const plate = kit::picture(box, look.plate, look.plateAt);
    addCount(plate, food.getOwnNum(), need, look.countSize);
    if (food.getOwnNum() >= need) kit::picture(box, look.tick, look.tickAt);
    if (look.name) kit::text(box, food.getNameMultiLine(), look.nameAt, *look.name);
}

}  // namespace

bool NeededFoodsRow::init(const std::vector<Foods::Stuff>& needs, const NeededFoodLook& look) {
    const auto count = static_cast<float>(needs.size());
    if (count > room) setScale(room / count);
    // Centres the row on x = 0: two boxes of 80 with a step of 100 start at -(100 + 80) / 2 = -90
    // and end at 90.
    Vec2 corner{-(look.step * (count - 1) + look.box) / 2, -look.box / 2};
    for (const Foods::Stuff& need : needs) {
        if (const Foods* const food = FoodManager::getInstance()->getFood(need.foodId))
            fillBox(kit::add(this, Node::create(), corner), *food, need.num, look);
        // Moves on even if the food was not found, which leaves a gap instead of shifting the
        // rest.
        corner.x += look.step;
    }
    return true;
}

}  // namespace dov
