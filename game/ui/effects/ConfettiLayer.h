#pragma once

#include <vector>

#include "engine/scene/Layer.h"
#include "engine/scene/Node.h"
#include "game/ui/effects/ConfettiPaper.h"

namespace dov {

/// Confetti that flies up and then sinks. Unless told otherwise, the layer is as large as the window and
/// positioned by its middle.
class ConfettiLayer : public Made<ConfettiLayer, Layer> {
  public:
    bool init();
    /// Throws thirty pieces.
    void startAnimation();
    void update(float seconds) override;

    /// Adds a layer and throws confetti at once.
    static ConfettiLayer* throwOn(Node& parent, Vec2 at, int z = 0);
    static ConfettiLayer* throwOn(Node& parent, Vec2 at, Size size, int z = 0);

  private:
    std::vector<ref<ConfettiPaper>> papers;
};

}  // namespace dov
