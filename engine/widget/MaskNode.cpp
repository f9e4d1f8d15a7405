#include "engine/widget/MaskNode.h"

#include "engine/graphics/Canvas.h"

namespace dov {

bool MaskNode::init(ref<Node> stencil, float least, bool invert) {
    if (!stencil) return false;
    shape = std::move(stencil);
    threshold = least;
    inverted = invert;
    return true;
}

void MaskNode::visit(Canvas& canvas, const Affine& parentWorld, float parentOpacity) {
    if (!isVisible()) return;
    canvas.mask([&] { shape->visit(canvas, parentWorld * toParent(), 1); }, threshold, inverted);
    Node::visit(canvas, parentWorld, parentOpacity);
    canvas.endMask();
}

void MaskNode::onEnter() {
    Node::onEnter();
    shape->onEnter();
}

void MaskNode::onExit() {
    Node::onExit();
    shape->onExit();
}

}  // namespace dov
