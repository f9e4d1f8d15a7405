#pragma once

#include "game/ui/TouchableSprite.h"

namespace dov {

class Foods;
class Stove;

/// One dish among the recipes, with its price and what it needs. A tap opens its details.
class RecipeSprite final : public Made<RecipeSprite, TouchableScale9Sprite> {
  public:
    bool init(Foods& shown, Stove& freeStove);
    void onTouchEnded(const Touch& touch) override;

  private:
    void addIngredients();

    Foods* dish = nullptr;
    Stove* stove = nullptr;
};

}  // namespace dov
