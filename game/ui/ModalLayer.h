#pragma once

#include "engine/scene/Layer.h"
#include "engine/scene/Node.h"

namespace dov {

/// Makes a node take every touch, so that nothing behind it hears any. A node that already has a `began`
/// callback, as a TouchableSprite does, swallows only the touches that it claims.
void swallowTouches(Node& node);

/// A layer that nothing behind it can be touched through. When it appears, it cancels all touches in
/// progress.
class ModalLayer : public Made<ModalLayer, Layer> {
  public:
    bool init();
    void onEnter() override;
    void showWithAnimation();
    void close() { removeFromParent(); }
};

}  // namespace dov
