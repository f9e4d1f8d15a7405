/*
 * Draws a stack as the food's picture with its name, amount and a check mark. The check mark's
 * visibility is itself the record of the selection, so picture and state can't differ. A tap flips
 * it and then tells the scene.
 */
#include "game/restaurant/screens/storehouse/StockSprite.h"

#include "game/core/Foods.h"
#include "game/restaurant/Events.h"
#include "game/ui/FoodPicture.h"

namespace dov {
namespace {

constexpr Color dimmed{100, 100, 100};
constexpr kit::TextLook nameLook{
    .size = 20, .anchor = {0.5f, 1}, .spacing = -2, .lineHeight = 20, .maxWidth = 130};

}  // namespace

bool StockSprite::init(StorehouseManager::Stack shown, bool hasPlace) {
    if (!TouchableSprite::init(kit::foodFile(shown.food->getId()))) return false;
    stack = shown;
    // setSelected reads this flag and the check mark, so both must be set before its first call
    // below.
    isEnabled = hasPlace;
    setShouldGrayOut(false);
    setAnchor({0.5f, 1});
    kit::text(this, stack.food->getNameMultiLine(), {size().width / 2, 3}, nameLook);
    Sprite* const bubble = kit::picture(this, "images/storehouse_bg_amount.png", {size().width - 20, 20});
    kit::text(bubble, std::to_string(stack.num), bubble->size().center(), 16, colors::white);
    check = kit::pictureInMiddle(this, "images/storehouse_selectall_icon_check.png");
    setSelected(false);
    return true;
}

void StockSprite::setSelected(bool on) {
    check->setVisible(on);
    // Grey has two meanings, selected or without a place; the check mark tells them apart.
    setColor(on || !isEnabled ? dimmed : colors::white);
}

void StockSprite::onTouchEnded(const Touch& touch) {
    TouchableSprite::onTouchEnded(touch);
    if (!isTapped || !isEnabled || !isOnShownPage) return;
    // Flipped before the event, because listeners read the new selection. setSelected sends
    // nothing itself, so the scene can reset many stacks without a flood of events.
    setSelected(!isSelected());
    events::storehouseSelectedStock.send();
}

}  // namespace dov
