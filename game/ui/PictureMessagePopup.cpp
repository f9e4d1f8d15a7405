#include "game/ui/PictureMessagePopup.h"

#include "game/ui/Kit.h"

namespace dov {

bool PictureMessagePopup::init(const std::string& title, const std::string& body,
                               const std::string& picture) {
    if (!PopupBaseLayer::init()) return false;
    NineSlice* const panel = kit::panel(contentLayer, {540, 514});
    if (!panel) return false;
    kit::title(panel, title, {270, 473});
    Sprite* const floor = kit::picture(panel, "images/common_alert_floor.png", {270, 337});
    kit::pictureInMiddle(floor, picture);
    kit::body(panel, body, {270, 207});
    kit::okButton(panel, {270, 80}, [this] { closeAlert(); });
    return true;
}

}  // namespace dov
