#pragma once

#include "engine/scene/Layer.h"

namespace dov {

/// The bar above a chase that shows how near the dog has come to its target.
class HuntGameChaseHeader final : public Made<HuntGameChaseHeader, Layer> {
  public:
    /// At `greatestDistance`, the dog is at the bar's left end.
    bool init(int targetId, int greatestDistance);
    void move(int distance);
    void runaway();

  private:
    int maxDistance = 1;
    Node* road = nullptr;
    Node* dogMarker = nullptr;
    Node* targetMarker = nullptr;
};

}  // namespace dov
