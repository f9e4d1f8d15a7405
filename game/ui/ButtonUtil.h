#pragma once

#include <string>

#include "engine/widget/Menu.h"
#include "engine/widget/SpriteItem.h"

namespace dov {

/// The standard buttons of alerts. A text that names a picture makes that picture the button.
class ButtonUtil {
  public:
    enum BtnType { green, blue };

    static ref<SpriteItem> createAlertBtn(BtnType type, const std::string& text, MenuItem::Callback tapped);
    static ref<SpriteItem> createAlertBtnLong(BtnType type, const std::string& text,
                                              MenuItem::Callback tapped);
    static ref<SpriteItem> getButton(BtnType type, const std::string& text, Size size,
                                     MenuItem::Callback tapped);
};

}  // namespace dov
