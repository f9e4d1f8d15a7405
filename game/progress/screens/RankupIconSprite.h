#pragma once

#include <string>

#include "game/ui/TouchableSprite.h"

namespace dov {

/// The icon of something that a new rank adds to the shop. While a finger touches it, the popup shows its
/// tooltip.
class RankupIconSprite final : public Made<RankupIconSprite, TouchableSprite> {
  public:
    enum ICON_TYPE { ICON_FOOD, ICON_RECIPE, ICON_HUNT_ITEM, ICON_COOKING_ITEM, ICON_TRAP };

    bool init(const std::string& pictureFile, ICON_TYPE type);
    ICON_TYPE getIconType() const { return iconType; }

    bool onTouchBegan(const Touch& touch) override;
    void onTouchEnded(const Touch& touch) override;
    void onTouchCancelled(const Touch& touch) override { onTouchEnded(touch); }

  private:
    ICON_TYPE iconType = ICON_FOOD;
};

}  // namespace dov
