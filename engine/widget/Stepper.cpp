/*
 * Builds a menu of two buttons whose taps end in count(), which changes the number by one step and
 * reports it.
 */
#include "engine/widget/Stepper.h"

#include <algorithm>

#include "engine/widget/SpriteItem.h"

namespace dov {

bool Stepper::init(const std::string& minus, const std::string& plus, Range limits, int start,
                   std::function<void(int)> handler) {
    const ref<MenuItem> less = button(minus, -1);
    const ref<MenuItem> more = button(plus, 1);
    // Limits in the wrong order must be refused before std::clamp, which is undefined for them.
    if (!less || !more || limits.least > limits.most || !Menu::init({less, more})) return false;
    range = limits;
    number = std::clamp(start, range.least, range.most);
    changed = std::move(handler);
    setSize({});  // so it scales around its position, where the two buttons meet
    alignInRow(0);
    touch().swallows = false;
    return true;
}

ref<MenuItem> Stepper::button(const std::string& file, int step) {
    const ref<Sprite> pressed = Sprite::create(file);
    if (!pressed) return nullptr;
    pressed->setColor(colors::grey);
    return SpriteItem::create(Sprite::create(file), pressed, [this, step](MenuItem&) { count(step); });
}

void Stepper::count(int step) {
    // In a range of 1 to 5, minus at 1 and plus at 5 end here, so the handler hears only of real
    // changes.
    if (number == (step < 0 ? range.least : range.most)) return;
    number += step;
    if (changed) changed(number);
}

}  // namespace dov
