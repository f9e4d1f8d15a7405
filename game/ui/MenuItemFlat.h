#pragma once

#include <string>

#include "engine/widget/Menu.h"
#include "engine/widget/SpriteItem.h"

namespace dov {

/// Makes plain buttons in one colour with a black text, for the debug tools.
class MenuItemFlat {
  public:
    struct Look {
        Size size;  // fitted to the text unless both sides are given
        float fontSize = 30;
        Color normal{244, 156, 79};
        Color pressed{193, 132, 77};
    };
    static ref<SpriteItem> create(const std::string& text, const Look& look, MenuItem::Callback tapped);
    static ref<SpriteItem> create(const std::string& text, MenuItem::Callback tapped) {
        return create(text, Look{}, std::move(tapped));
    }
};

}  // namespace dov
