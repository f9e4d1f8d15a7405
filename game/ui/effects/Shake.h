#pragma once

#include "engine/action/Action.h"
#include "engine/base/Geometry.h"

namespace dov {

/// Jitters its node by up to the strength in each direction and leaves it where it was. It adds to whatever
/// else moves the node.
class Shake final : public Action {
  public:
    /// With decay the strength dies away. The count is how often the node jumps meanwhile; 0 means every
    /// frame.
    static ref<Shake> create(float duration, Vec2 strength, bool decay = true, int count = 0);
    static ref<Shake> create(float duration, Vec2 strength, int count);

    void start(Node& node) override;
    void update(float t) override;
    void stop() override;
    ref<Action> clone() const override;

  private:
    Shake(float duration, Vec2 most, bool fades, int jumps);
    void moveTo(Vec2 offset);

    Vec2 strength;
    bool decay;
    int count;
    int jumpsDone = 0;
    Vec2 lastOffset;
};

}  // namespace dov
