#pragma once

#include "engine/graphics/Sprite.h"

namespace dov {

/// A small picture of a food on its way into the storehouse.
class FoodSpriteForStock : public Made<FoodSpriteForStock, Sprite> {
  public:
    bool init(int food, int count);

    int getFoodId() const { return foodId; }
    void setFoodId(int id) { foodId = id; }
    int getNum() const { return num; }
    void setNum(int count) { num = count; }

  private:
    int foodId = 0;
    int num = 0;
};

}  // namespace dov
