/*
 * Places a cell's texts and steppers on the row's middle line, so that callers choose only the x
 * coordinate.
 */
#include "game/debug/frame/DebugCell.h"

#include "game/ui/Kit.h"

namespace dov {

Label* DebugCell::addText(const std::string& words, float x, float maxWidth, float size) {
    return debug::text(*this, words, {x, middle}, {size, debug::fromLeft, maxWidth});
}

void DebugCell::addStepper(float x, float scale, Stepper::Range range, int start,
                           std::function<void(int)> changed) {
    const ref<Stepper> stepper = Stepper::create(
        "extensions/stepper-minus.png", "extensions/stepper-plus.png", range, start, std::move(changed));
    // The scale is set only if the stepper was really added to the cell.
    if (kit::add(this, stepper, {x, middle})) stepper->setScale(scale);
}

}  // namespace dov
