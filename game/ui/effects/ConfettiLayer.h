#pragma once

#include <vector>

#include "engine/scene/Layer.h"
#include "engine/scene/Node.h"
#include "game/ui/effects/ConfettiPaper.h"

namespace dov {

/// Thirty pieces of confetti that fly up from near the top and sink. Unless told otherwise, the layer is as
/// large as the window and positioned by its middle.
class ConfettiLayer : public Made<ConfettiLayer, Layer> {
  public:
    bool init();
    /// Throws thirty more pieces.
    void startAnimation();
    void update(float seconds) override;

    /// Confetti on a node, started at once.
    static ConfettiLayer* throwOn(Node& parent, Vec2 at, int z = 0);
    static ConfettiLayer* throwOn(Node& parent, Vec2 at, Size size, int z = 0);

  private:
    std::vector<ref<ConfettiPaper>> papers;
};

}  // namespace dov
