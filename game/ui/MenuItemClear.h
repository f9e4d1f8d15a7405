#pragma once

#include "engine/widget/Menu.h"
#include "engine/widget/SpriteItem.h"

namespace dov {

/// Makes an invisible button of a given size, to lay over pictures that are not buttons themselves.
class MenuItemClear {
  public:
    static ref<SpriteItem> create(Size size, MenuItem::Callback tapped);
};

}  // namespace dov
