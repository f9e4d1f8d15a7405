#pragma once

#include <vector>

#include "engine/scene/Layer.h"
#include "engine/scene/Node.h"
#include "game/ui/effects/ConfettiPaper.h"

namespace dov {

/// Thirty pieces of paper that shoot up from near the top and sink, for rewards and everything else worth
/// celebrating. It is placed by its middle and as large as the window unless told otherwise.
class ConfettiLayer : public Made<ConfettiLayer, Layer> {
  public:
    bool init();
    /// Throws another thirty.
    void startAnimation();
    void update(float seconds) override;

    /// Confetti on a node, started at once.
    static ConfettiLayer* throwOn(Node& parent, Vec2 at, int z = 0);
    static ConfettiLayer* throwOn(Node& parent, Vec2 at, Size size, int z = 0);

  private:
    std::vector<ref<ConfettiPaper>> papers;
};

}  // namespace dov
