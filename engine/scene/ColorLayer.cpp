/*
 * Fills a rectangle of the layer's own size with the colour that drawing the node tree hands to
 * it.
 */
#include "engine/scene/ColorLayer.h"

#include "engine/graphics/Canvas.h"
#include "engine/scene/Director.h"

namespace dov {

bool ColorLayer::init(Color fill) { return init(fill, director().windowSize()); }

bool ColorLayer::init(Color fill, Size size) {
    if (!Layer::init()) return false;
    setSize(size);
    setColor({fill.r, fill.g, fill.b});
    // Alpha is kept as the node's opacity, which `Node::visit` multiplies into `shown`.
    setOpacity(fill.a);
    return true;
}

void ColorLayer::draw(Canvas& canvas, const Affine& world, Color shown) {
    canvas.fill(world, {0, 0, size().width, size().height}, shown);
}

}  // namespace dov
