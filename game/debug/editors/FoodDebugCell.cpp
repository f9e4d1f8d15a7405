/*
 * Shows a food's id, name and stock. The stepper writes a new count to the food, and the text is
 * then read back from it.
 */
#include "game/debug/editors/FoodDebugCell.h"

#include "game/core/Foods.h"

namespace dov {

bool FoodDebugCell::init(Foods& shown) {
    food = &shown;
    const float stepperX = width() / 2 + 100;
    addText(format("id:%d", food->getId()), 15, 80);
    addText(food->getName(), 100, stepperX - 195);
    ownNum = addText(ownedText(food->getOwnNum()), width() - 130, 110);
    ownNum->setName("ownNum");
    // Limits what the stepper can set to 0 to 255.
    addStepper(stepperX, 1.5f, {0, 255}, food->getOwnNum(), [this](int count) { changedValue(count); });
    return true;
}

void FoodDebugCell::touched() { ownNum->setText(ownedText(food->getOwnNum())); }

void FoodDebugCell::changedValue(int count) {
    food->updateNum(count);
    touched();
}

}  // namespace dov
