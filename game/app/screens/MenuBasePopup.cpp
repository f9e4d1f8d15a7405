#include "game/app/screens/MenuBasePopup.h"

#include "game/ui/Kit.h"

namespace dov {

bool MenuBasePopup::init(const std::string& title) {
    if (!PopupBaseLayer::init()) return false;
    menuPanel = kit::panel(contentLayer, panelSize, kit::skins::menu);
    if (!menuPanel) return false;
    titleLabel = kit::title(menuPanel, title, {panelSize.width / 2, 757}, 34);
    const ref<MenuItemFile> close = MenuItemFile::createCloseButton([this](MenuItem&) { closeAlert(); });
    if (kit::addItem(menuPanel, close, {})) {
        close->setIsOK(false);
        close->setPosition(panelSize.width / 2, 10 - close->size().height);
    }
    return true;
}

}  // namespace dov
