#pragma once

#include "engine/scene/Layer.h"
#include "engine/scene/Node.h"

namespace dov {

/// Makes a node swallow all touches, so that nothing behind it receives any. A node that already has a
/// `began` callback, such as a TouchableSprite, swallows only the touches that it accepts.
void swallowTouches(Node& node);

/// A layer that blocks touches for everything behind it. When it appears, it cancels all touches in progress.
class ModalLayer : public Made<ModalLayer, Layer> {
  public:
    bool init();
    void onEnter() override;
    void showWithAnimation();
    void close() { removeFromParent(); }
};

}  // namespace dov
