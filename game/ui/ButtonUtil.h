#pragma once

#include <string>

#include "engine/widget/Menu.h"
#include "engine/widget/SpriteItem.h"

namespace dov {

/// The standard buttons of alerts. If the text is the name of a picture, that picture is the button.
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
