#pragma once

#include "engine/scene/Node.h"

namespace dov {

class Gauge;
class Label;
class Stove;

/// The gauge on the restaurant. It follows the dish that is done next, then the one after it, and is
/// hidden while nothing cooks.
class HomeCookingTimer : public Made<HomeCookingTimer, Node> {
  public:
    bool init();

  private:
    void followNextStove();
    void updateCookingTime();

    Gauge* gauge = nullptr;
    Label* timeLabel = nullptr;
    const Stove* stove = nullptr;
};

}  // namespace dov
