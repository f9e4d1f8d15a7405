/*
 * Turns the items of a laid-out page into scene nodes, one child for each item. PageNode converts
 * an item's place from page pixels, counted downwards, to points, counted upwards, and NodeMaker
 * builds the node that fits the item's type. The children keep the order of the items, so later
 * ones cover earlier ones.
 */
#include "engine/web/PageNode.h"

#include "engine/graphics/Sprite.h"
#include "engine/scene/ColorLayer.h"
#include "engine/text/Font.h"
#include "engine/text/Fonts.h"
#include "engine/text/Label.h"
#include "engine/web/Page.h"
#include "engine/widget/Drawing.h"

namespace dov::web {
namespace {

/// Makes the node for one item of a page; `box` is in points.
struct NodeMaker {
    Rect box;
    Color color;
    float zoom;

    ref<Node> operator()(const Page::Box&) const {
        const ref<ColorLayer> fill = ColorLayer::create(color, box.size());
        fill->setPosition(box.x, box.y);
        return fill;
    }
    ref<Node> operator()(const Page::Bullet&) const {
        const ref<Drawing> bullet = Drawing::create();
        bullet->dot(box.size().center(), box.width / 2, color);
        bullet->setSize(box.size());
        bullet->setPosition(box.x, box.y);
        return bullet;
    }
    ref<Node> operator()(const Page::Text& text) const {
        const float size = text.size * zoom;
        const ref<Label> label = Label::create(text.words, text.font, size);
        label->setColor(color);
        label->setAnchor({0, 1});
        // On a page, the baseline of every font is one font size below the top of the line.
        label->setPosition(box.x, box.top() + (fonts::get(text.font)->ascent() - 1) * size);
        return label;
    }
    ref<Node> operator()(const ref<Picture>& picture) const {
        const ref<Sprite> sprite = Sprite::create(picture);
        sprite->setScale(box.width / picture->size().width, box.height / picture->size().height);
        sprite->setPosition(box.center());
        return sprite;
    }
};

}  // namespace

bool PageNode::init(const Page& page, float zoom) {
    // Must come first, because the loop measures from this height.
    setSize(page.size() * zoom);
    for (const Page::Item& item : page.items()) {
        const Rect& place = item.place;
        // In a node 800 high with zoom 2, an item at 10 with height 20 ends at 30 on the page, so
        // its box starts at 800 - 60 = 740 and reaches up to 780.
        const Rect box{{place.x * zoom, size().height - place.top() * zoom}, place.size() * zoom};
        addChild(std::visit(NodeMaker{box, item.color, zoom}, item.what));
    }
    return true;
}

void PageNode::showOnly(const Rect& part) {
    for (const ref<Node>& child : children()) child->setVisible(child->bounds().overlaps(part));
}

}  // namespace dov::web
