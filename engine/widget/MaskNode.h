#pragma once

#include "engine/scene/Node.h"

namespace dov {

/// Shows its children only where its stencil draws with an opacity above `threshold` or, if `inverted`,
/// everywhere else.
class MaskNode : public Made<MaskNode, Node> {
  public:
    bool init(ref<Node> stencil, float threshold = 0, bool inverted = false);
    /// Positioned like a child; actions may move and scale it.
    Node* stencil() const { return shape; }
    void visit(Canvas& canvas, const Affine& parentWorld, float parentOpacity) override;
    void onEnter() override;
    void onExit() override;

  private:
    ref<Node> shape;
    float threshold = 0;
    bool inverted = false;
};

}  // namespace dov
