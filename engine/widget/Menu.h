#pragma once

#include <functional>

#include "engine/graphics/Sprite.h"
#include "engine/widget/TouchLayer.h"

namespace dov {

/// Something in a menu that can be pressed. It lives through its own callback, whatever that removes.
class MenuItem : public Made<MenuItem, Node> {
  public:
    using Callback = std::function<void(MenuItem&)>;

    MenuItem() { setAnchor({0.5f, 0.5f}); }
    bool init(Callback tapped = {});
    void setCallback(Callback tapped) { callback = std::move(tapped); }

    bool isEnabled() const { return enabled; }
    virtual void setEnabled(bool on) { enabled = on; }
    bool isSelected() const { return isDown; }
    virtual void selected() { isDown = true; }
    virtual void unselected() { isDown = false; }
    /// Runs the callback if the item is enabled.
    virtual void activate();

  private:
    Callback callback;
    bool enabled = true;
    bool isDown = false;
};

/// An item that shows one node when it waits, one while it is pressed and one when it is switched off. Its
/// size is that of the normal one.
class SpriteItem : public Made<SpriteItem, MenuItem> {
  public:
    bool init(ref<Node> normal, ref<Node> pressed, ref<Node> disabled, Callback tapped);
    bool init(ref<Node> normal, ref<Node> pressed, Callback tapped) {
        return init(std::move(normal), std::move(pressed), nullptr, std::move(tapped));
    }
    Node* normalImage() const { return images[0]; }
    Node* selectedImage() const { return images[1]; }
    Node* disabledImage() const { return images[2]; }
    void setImages(ref<Node> normal, ref<Node> pressed, ref<Node> disabled);
    void setEnabled(bool on) override;
    void selected() override;
    void unselected() override;

  private:
    void showOne();
    ref<Node> images[3];
};

/// An item that steps through its choices with each tap.
class ToggleItem : public Made<ToggleItem, MenuItem> {
  public:
    bool init(std::vector<ref<MenuItem>> choices, Callback changed);
    int index() const { return chosen; }
    void setIndex(int choice);
    void selected() override;
    void unselected() override;
    void activate() override;

  private:
    std::vector<ref<MenuItem>> all;
    int chosen = 0;
};

/// Holds items and brings them their taps: the item under the finger is selected, a finger that leaves it
/// lets it go, and lifting the finger on it activates it. Only a touch that hits an item is taken.
class Menu : public Made<Menu, TouchLayer> {
  public:
    using TouchLayer::init;
    bool init(std::vector<ref<MenuItem>> items);
    void add(const ref<MenuItem>& item) { addChild(item); }
    /// In a row or column, in order of adding, centred on the menu's position.
    void alignInRow(float padding);
    void alignInColumn(float padding);
    void setEnabled(bool on) { enabled = on; }
    bool isEnabled() const { return enabled; }
    void onExit() override;

  protected:
    bool touchBegan(const Touch& touch) override;
    void touchMoved(const Touch& touch) override;
    void touchEnded(const Touch& touch) override;
    void touchCancelled(const Touch& touch) override;
    MenuItem* itemAt(const Touch& touch) const;
    bool canBeTouched() const;
    ref<MenuItem> tracked;

  private:
    bool enabled = true;
};

}  // namespace dov
