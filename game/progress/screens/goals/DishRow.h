#pragma once

#include <vector>

#include "engine/scene/Node.h"

namespace dov {

class Sprite;

/// An endless row of dishes that moves across the screen. A sprite that has left at one side comes back at
/// the other with the next dish.
class DishRow final : public Made<DishRow, Node> {
  public:
    /// The speed is in points a second, negative to the left. False without dishes.
    bool init(std::vector<int> ids, float pointsPerSecond);
    void update(float seconds) override;

  private:
    int nextDish() { return dishIds[shownSoFar++ % dishIds.size()]; }

    std::vector<int> dishIds;
    std::vector<Sprite*> sprites;
    size_t shownSoFar = 0;
    float speed = 0;
};

}  // namespace dov
