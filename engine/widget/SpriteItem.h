#pragma once

#include "engine/graphics/Sprite.h"
#include "engine/widget/MenuItem.h"

namespace dov {

/// An item with a node for each state: normal, pressed and disabled. The last two may be null. Its size is
/// that of the normal one.
class SpriteItem : public Made<SpriteItem, MenuItem> {
  public:
    bool init(ref<Node> normal, ref<Node> pressed, ref<Node> disabled, Callback tapped);
    bool init(ref<Node> normal, ref<Node> pressed, Callback tapped) {
        return init(std::move(normal), std::move(pressed), nullptr, std::move(tapped));
    }
    void setImages(ref<Node> normal, ref<Node> pressed, ref<Node> disabled);
    void setEnabled(bool on) override;
    void selected() override;
    void unselected() override;

  private:
    void showOne();
    ref<Node> images[3];
};

}  // namespace dov
