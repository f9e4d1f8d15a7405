/*
 * Builds the button column shared by the debug overlays. init adds a toggle button, creates an
 * empty column and applies the stored choice; a derived layer then fills the column with buttons
 * from makeButton. The setting alone decides visibility, so the choice outlives the layer.
 */
#include "game/debug/overlays/DebugOverlay.h"

#include "engine/io/Settings.h"
#include "engine/scene/Director.h"
#include "engine/text/Label.h"
#include "engine/widget/Menu.h"
#include "game/ui/FontUtils.h"
#include "game/ui/Kit.h"
#include "game/ui/MenuItemFlat.h"

namespace dov {

namespace {

constexpr Size smallButton{100, 25};
constexpr int buttonOpacity = 100;

}  // namespace

bool DebugOverlay::init(const char* settingKey, const std::string& toggleWords, Vec2 toggleAt) {
    if (!Layer::init()) return false;
    // Only the pointer is kept, so the string must outlive the layer. It is set before toggleMenu,
    // which reads the setting under it.
    key = settingKey;
    // The toggle is added to the layer and not to the column, or hiding the column would hide it
    // too.
    kit::addItem(this, makeButton(toggleWords, Form::small, green, [this] { toggleMenu(true); }), toggleAt);
    column = kit::add(this, Menu::create(), {});
    toggleMenu(false);
    return true;
}

void DebugOverlay::toggleMenu(bool toggle) {
    if (toggle) settings().set(key, !settings().getBool(key));
    column->setVisible(settings().getBool(key));
}

Vec2 DebugOverlay::atLeft(float belowTop) {
    // Half a button's width keeps a centred small button inside the edge: x is 50 for a width of
    // 100.
    return director().visibleOrigin() +
           Vec2{smallButton.width / 2, director().visibleSize().height - belowTop};
}

Vec2 DebugOverlay::atRight(float belowTop) {
    return atLeft(belowTop) + Vec2{director().visibleSize().width - smallButton.width, 0};
}

ref<MenuItem> DebugOverlay::makeButton(const std::string& words, Form form, Color color,
                                       std::function<void()> tapped) {
    const auto look = form == Form::small ? MenuItemFlat::Look{smallButton, 15, color, color}
                                          : MenuItemFlat::Look{{}, 30, color, color};
    ref<MenuItem> button =
        MenuItemFlat::create(words, look, [tapped = std::move(tapped)](MenuItem&) { tapped(); });
    // A label returns before the opacity is set, so only the other parts get it.
    button->forEachBelow([](Node& part) {
        // The buttons stand at the edge of the screen, which would cut off a wider text.
        if (auto* const label = dynamic_cast<Label*>(&part))
            return FontUtils::shrinkWidth(label, smallButton.width);
        part.setOpacity(buttonOpacity);
    });
    return button;
}

}  // namespace dov
