#pragma once

#include <deque>

#include "engine/graphics/NineSlice.h"
#include "engine/graphics/Sprite.h"

namespace dov {

class FoodSpriteForStock;
class Label;

/// The small storehouse that slides in at the top when foods are gained. They fly into it one after another,
/// each a little sooner than the last, and it shows what has arrived. The stock has changed already.
class StorehouseIcon : public Made<StorehouseIcon, NineSlice> {
  public:
    bool init();

    /// Takes over a food that stands on the screen and has it fly in when its turn comes.
    void addFoodSprite(const ref<FoodSpriteForStock>& food);

    void moveIn();
    void moveOut();
    void bounce();

    void update(float seconds) override;

  private:
    Vec2 spot(bool isShown) const;
    float remainingSeconds() const;
    void launch(FoodSpriteForStock& food);
    void countUp(int food, int num);

    std::deque<ref<FoodSpriteForStock>> queue;
    int inFlight = 0;
    float sinceLaunch = 0;
    Sprite* foodSprite = nullptr;
    Label* countLabel = nullptr;
};

}  // namespace dov
