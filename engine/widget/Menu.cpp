#include "engine/widget/Menu.h"

namespace dov {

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
    touchCancelled({});  // a node outside the scene is not told when the finger lifts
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
