/*
 * Builds the frame that derived popups fill: they call this `init` first and then add their
 * content to `menuPanel`.
 */
#include "game/app/screens/MenuBasePopup.h"

#include "game/ui/Kit.h"

namespace dov {

bool MenuBasePopup::init(const std::string& title) {
    if (!PopupBaseLayer::init()) return false;
    menuPanel = kit::panel(contentLayer, panelSize, kit::skins::menu);
    titleLabel = kit::title(menuPanel, title, {panelSize.width / 2, 757}, 34);
    kit::closeButton(menuPanel, [this] { closeAlert(); });
    return true;
}

}  // namespace dov
