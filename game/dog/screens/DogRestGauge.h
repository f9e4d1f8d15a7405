#pragma once

#include "engine/scene/Node.h"

namespace dov {

class Gauge;
class Label;
class Sprite;

/// The gauge under the sleeping dog: how much of its rest is over and, while it is rubbed, the seconds that
/// are left. Its position is the middle of the upper edge.
class DogRestGauge : public Made<DogRestGauge, Node> {
  public:
    bool init();

    void showRecoverTimer();
    void hideRecoverTimer();
    void refresh();
    /// Shows the seconds. They disappear shortly after the last call.
    void showTimeLabel();

  private:
    Sprite* frame = nullptr;
    Gauge* gauge = nullptr;
    Label* timeLabel = nullptr;
};

}  // namespace dov
