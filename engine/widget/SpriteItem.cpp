/*
 * Keeps up to three images as children and makes one of them visible according to the item's
 * state. Each change of state runs in the base class first; showOne() then reads the new state
 * back.
 */
#include "engine/widget/SpriteItem.h"

namespace dov {

bool SpriteItem::init(ref<Node> normal, ref<Node> pressed, ref<Node> disabled, Callback tapped) {
    if (!normal || !MenuItem::init(std::move(tapped))) return false;
    setImages(std::move(normal), std::move(pressed), std::move(disabled));
    return true;
}

void SpriteItem::setImages(ref<Node> normal, ref<Node> pressed, ref<Node> disabled) {
    // The old images leave first, so one that is passed in again can be added below.
    for (const ref<Node>& old : images) {
        if (old) old->removeFromParent();
    }
    images[0] = std::move(normal);
    images[1] = std::move(pressed);
    images[2] = std::move(disabled);
    setSize(images[0]->size());
    for (const ref<Node>& image : images) {
        if (!image) continue;
        image->setAnchor({0, 0});
        image->setPosition(0, 0);
        addChild(image, -1);  // behind the button's other children
    }
    showOne();
}

void SpriteItem::showOne() {
    // Disabled wins over pressed. A missing image gives way to the normal one, which init()
    // requires: a disabled item without image 2 shows image 0.
    const int wanted = !isEnabled() ? 2 : isSelected() ? 1 : 0;
    const int shown = images[wanted] ? wanted : 0;
    for (int i = 0; i < 3; ++i) {
        if (images[i]) images[i]->setVisible(i == shown);
    }
}

void SpriteItem::setEnabled(bool on) {
    MenuItem::setEnabled(on);
    showOne();
}

void SpriteItem::selected() {
    MenuItem::selected();
    showOne();
}

void SpriteItem::unselected() {
    MenuItem::unselected();
    showOne();
}

}  // namespace dov
