/*
 * Shows a centred picture and a close button that ends the director's run.
 */
#include "game/debug/benches/HelloWorld.h"

#include "engine/graphics/Sprite.h"
#include "engine/scene/Director.h"
#include "engine/widget/SpriteItem.h"
#include "game/ui/Kit.h"

namespace dov {

bool HelloWorld::init() {
    if (!Layer::init()) return false;
    kit::picture(this, "HelloWorld.png", director().visibleCenter());
    const ref<SpriteItem> close =
        SpriteItem::create(Sprite::create("CloseNormal.png"), Sprite::create("CloseSelected.png"),
                           [](MenuItem&) { menuCloseCallback(); });
    // Without its button the scene counts as failed.
    if (!close) return false;
    // Anchored at its lower right corner, the button fits exactly into that corner of the visible
    // area.
    close->setAnchor({1, 0});
    kit::addItem(this, close, director().visibleOrigin() + Vec2{director().visibleSize().width, 0});
    return true;
}

void HelloWorld::menuCloseCallback() { director().end(); }

}  // namespace dov
