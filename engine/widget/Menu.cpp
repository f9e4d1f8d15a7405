#include "engine/widget/Menu.h"

#include "engine/widget/SpriteItem.h"
#include "engine/widget/ToggleItem.h"

namespace dov {

bool MenuItem::init(Callback tapped) {
    setCallback(std::move(tapped));
    return true;
}

void MenuItem::activate() {
    if (!enabled || !callback) return;
    const ref<MenuItem> self = this;
    const Callback run = callback;  // the callback may set another one
    run(*this);
}

// SpriteItem

bool SpriteItem::init(ref<Node> normal, ref<Node> pressed, ref<Node> disabled, Callback tapped) {
    if (!normal || !MenuItem::init(std::move(tapped))) return false;
    setImages(std::move(normal), std::move(pressed), std::move(disabled));
    return true;
}

void SpriteItem::setImages(ref<Node> normal, ref<Node> pressed, ref<Node> disabled) {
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
        addChild(image, -1);  // behind whatever is put on the button
    }
    showOne();
}

void SpriteItem::showOne() {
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

// ToggleItem

bool ToggleItem::init(std::vector<ref<MenuItem>> choices, Callback changed) {
    if (choices.empty() || !MenuItem::init(std::move(changed))) return false;
    all = std::move(choices);
    setIndex(0);
    return true;
}

void ToggleItem::setIndex(int choice) {
    if (choice < 0 || choice >= static_cast<int>(all.size())) return;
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
    if (isEnabled()) setIndex((chosen + 1) % static_cast<int>(all.size()));
    MenuItem::activate();
}

// Menu

bool Menu::init(std::vector<ref<MenuItem>> items) {
    if (!TouchLayer::init()) return false;
    for (const ref<MenuItem>& item : items) add(item);
    return true;
}

void Menu::alignInRow(float padding) {
    float width = -padding;
    for (const ref<Node>& item : children()) width += item->bounds().width + padding;
    float x = -width / 2;
    for (const ref<Node>& item : children()) {
        const float own = item->bounds().width;
        item->setPosition(x + own / 2, 0);
        x += own + padding;
    }
}

void Menu::alignInColumn(float padding) {
    float height = -padding;
    for (const ref<Node>& item : children()) height += item->bounds().height + padding;
    float y = height / 2;
    for (const ref<Node>& item : children()) {
        const float own = item->bounds().height;
        item->setPosition(0, y - own / 2);
        y -= own + padding;
    }
}

bool Menu::canBeTouched() const { return enabled && !tracked && isShown(); }

void Menu::onExit() {
    TouchLayer::onExit();
    touchCancelled({});  // nobody tells a node outside the scene when the finger lifts
}

MenuItem* Menu::itemAt(const Touch& touch) const {
    const auto& all = children();
    for (size_t i = all.size(); i > 0; --i) {
        auto* item = dynamic_cast<MenuItem*>(all[i - 1].get());
        if (item && item->isVisible() && item->isEnabled() &&
            Rect({0, 0}, item->size()).contains(touch.in(*item))) {
            return item;
        }
    }
    return nullptr;
}

bool Menu::touchBegan(const Touch& touch) {
    if (!canBeTouched()) return false;
    tracked = itemAt(touch);
    if (tracked) tracked->selected();
    return tracked != nullptr;
}

void Menu::touchMoved(const Touch& touch) {
    MenuItem* const now = itemAt(touch);
    if (!tracked || now == tracked) {
        if (tracked && !tracked->isSelected()) tracked->selected();
        return;
    }
    if (tracked->isSelected()) tracked->unselected();
}

void Menu::touchEnded(const Touch& touch) {
    touchMoved(touch);
    const ref<MenuItem> item = std::move(tracked);
    if (!item || !item->isSelected()) return;
    item->unselected();
    item->activate();
}

void Menu::touchCancelled(const Touch&) {
    if (const ref<MenuItem> item = std::move(tracked); item && item->isSelected()) item->unselected();
}

}  // namespace dov
