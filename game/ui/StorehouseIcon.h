#pragma once

#include <deque>

#include "engine/graphics/NineSlice.h"
#include "engine/graphics/Sprite.h"

namespace dov {

class FoodSpriteForStock;
class Label;

/// The storehouse icon. It slides in at the top when the player gets foods, which fly into it one after
/// another, and shows the last one that arrived. This is only an animation and doesn't change the stock.
class StorehouseIcon : public Made<StorehouseIcon, NineSlice> {
  public:
    bool init();

    /// Takes over a food from the screen and queues it to fly in.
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
