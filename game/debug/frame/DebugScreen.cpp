/*
 * Gives debug scenes a coloured ground and several ways to add buttons. Both back buttons pop the
 * scene, so they need a scene that was opened on top of another. On leaving, the screen sends
 * events that refresh the header.
 */
#include "game/debug/frame/DebugScreen.h"

#include "engine/scene/ColorLayer.h"
#include "engine/widget/Menu.h"
#include "game/core/Events.h"
#include "game/progress/Events.h"
#include "game/ui/Kit.h"
#include "game/ui/MenuItemFlat.h"

namespace dov {

namespace {

constexpr Vec2 backFromCorner{50, -20};
constexpr Vec2 flatBackFromCorner{5, -5};

void goBack() { director().popScene(); }

}  // namespace

bool DebugScreen::init(Color ground) {
    if (!BaseScene::init()) return false;
    // Depth -1 keeps the ground behind children added at the default depth.
    addChild(ColorLayer::create(ground), -1);
    return true;
}

void DebugScreen::onExit() {
    BaseScene::onExit();
    // Some tools store values without sending events, so the header of the scene below has to read them
    // again.
    events::diaChange.send();
    events::headerStatusRefreshGage.send();
}

MenuItem* DebugScreen::addBackButton(Color color) {
    return kit::addItem(this, debug::textItem("back", goBack, 30, color), topLeft() + backFromCorner);
}

void DebugScreen::addFlatBackButton() {
    // Anchored at its own upper left corner, so the offset is the gap between the button and the
    // screen's corner.
    addFlatButton({"戻る", goBack}, topLeft() + flatBackFromCorner)->setAnchor({0, 1});
}

MenuItem* DebugScreen::addFlatButton(const Button& button, Vec2 at) {
    // Copies the action, because the Button may be a temporary that is gone before the first tap.
    const auto tapped = [action = button.tapped](MenuItem&) { action(); };
    return kit::addItem(this, MenuItemFlat::create(button.words, tapped), at);
}

void DebugScreen::addTextButtons(const std::vector<Button>& buttons, float gap) {
    Menu* const column = kit::add(this, Menu::create(), visibleCenter);
    for (const Button& button : buttons) column->add(debug::textItem(button.words, button.tapped));
    column->alignInColumn(gap);
}

}  // namespace dov
