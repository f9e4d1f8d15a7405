#pragma once

#include "engine/scene/Layer.h"
#include "engine/scene/Node.h"

namespace dov {

/// Makes a node take every touch, so that nothing behind it hears any. One that picks its touches
/// itself, as a TouchableSprite does, keeps only those from the others.
void swallowTouches(Node& node);

/// A layer that nothing behind it can be touched through.
class ModalLayer : public Made<ModalLayer, Layer> {
  public:
    bool init();
    void showWithAnimation();
    void close() { removeFromParent(); }
};

}  // namespace dov
