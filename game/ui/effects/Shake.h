#pragma once

#include "engine/action/Action.h"
#include "engine/base/Geometry.h"

namespace dov {

/// Shakes its node by up to `strength` in each direction, and finally removes the offset. Other actions can
/// move the node at the same time.
class Shake final : public Action {
  public:
    /// `decay` reduces the strength to 0 over time. `count` is the number of jumps; 0 means one in every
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
