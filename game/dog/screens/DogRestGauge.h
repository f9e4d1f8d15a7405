#pragma once

#include "engine/scene/Node.h"

namespace dov {

class Gauge;
class Label;
class Sprite;

/// The gauge under the sleeping dog: how much of its rest is over and, while it is rubbed, the seconds that
/// are left. It hangs from its position.
class DogRestGauge : public Made<DogRestGauge, Node> {
  public:
    bool init();

    void showRecoverTimer();
    void hideRecoverTimer();
    /// Shows what DogBonusManager says now.
    void refresh();
    /// The seconds appear, and go again shortly after the last call.
    void showTimeLabel();

  private:
    Sprite* frame = nullptr;
    Gauge* gauge = nullptr;
    Label* timeLabel = nullptr;
};

}  // namespace dov
