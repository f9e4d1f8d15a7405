#pragma once

#include "engine/app/Application.h"
#include "engine/scene/Layer.h"
#include "engine/scene/Node.h"

namespace dov {

/// Leaves that flutter over a background: one every five seconds, and one more when the player shakes the
/// device.
class LeafLayer : public Made<LeafLayer, Layer> {
  public:
    bool init(int kind);
    void addLeaf();
    /// Receives the device's acceleration, in g.
    void onAcceleration(const Tilt& tilt);
    int getLeafId() const { return leafId; }
    /// Applies to new leaves.
    void setLeafId(int kind) { leafId = kind; }

    void update(float seconds) override;

  private:
    int leafId = 2;
    bool canShake = true;
};

}  // namespace dov
