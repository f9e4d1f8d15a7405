#pragma once

#include "game/ui/TouchableSprite.h"

namespace dov {

class CookingArena;

/// The card of one crossover exam. A tap asks whether to take it.
class CollaboCookingArenaCell final : public Made<CollaboCookingArenaCell, TouchableScale9Sprite> {
  public:
    bool init(const CookingArena& shown);
    void onTouchEnded(const Touch& touch) override;

  private:
    const CookingArena* exam = nullptr;
};

}  // namespace dov
