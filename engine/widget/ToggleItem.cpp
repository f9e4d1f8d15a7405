/*
 * Shows one of its choices at a time as a child and takes over its size. Presses are passed on to
 * the shown choice.
 */
#include "engine/widget/ToggleItem.h"

namespace dov {

bool ToggleItem::init(std::vector<ref<MenuItem>> choices, Callback changed) {
    if (choices.empty() || !MenuItem::init(std::move(changed))) return false;
    all = std::move(choices);
    setIndex(0);
    return true;
}

void ToggleItem::setIndex(int choice) {
    if (choice < 0 || choice >= static_cast<int>(all.size())) return;
    // In the call from init(), the choice is not yet a child.
    if (all[chosen]->parent() == this) all[chosen]->detach();
    chosen = choice;
    setSize(all[chosen]->size());
    all[chosen]->setPosition(size().center());
    addChild(all[chosen]);
}

void ToggleItem::selected() {
    MenuItem::selected();
    all[chosen]->selected();
}

void ToggleItem::unselected() {
    MenuItem::unselected();
    all[chosen]->unselected();
}

void ToggleItem::activate() {
    // Steps before the base class acts, so that code called from there sees the new index. With
    // three choices, 2 is followed by 0.
    if (isEnabled()) setIndex((chosen + 1) % static_cast<int>(all.size()));
    MenuItem::activate();
}

}  // namespace dov
