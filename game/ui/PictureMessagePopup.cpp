/*
 * Fills the popup's content layer with a panel whose heading stays in place, while floor, picture
 * and message shift together to suit the look. The base class must be initialised first, since it
 * creates the layers used here. The optional background, confetti and sound are applied during
 * creation, before the popup is shown.
 */
#include "game/ui/PictureMessagePopup.h"

#include "game/app/SoundManager.h"
#include "game/ui/GetPopupBase.h"
#include "game/ui/effects/ConfettiLayer.h"

namespace dov {
namespace {

constexpr Size panelSize{540, 514};
constexpr float middle = panelSize.width / 2;
constexpr float textWidth = 490;
constexpr float titleY = 473;
constexpr float floorY = 337;
constexpr float bodyY = 207;
constexpr float roomForNote = 14;
constexpr kit::TextLook noteLook{.size = 20, .color = {171, 140, 114}, .maxWidth = textWidth};

}  // namespace

bool PictureMessagePopup::init(const std::string& title, const std::string& body, const std::string& picture,
                               const MessageLook& look) {
    if (!PopupBaseLayer::init()) return false;
    // Positive moves up: a note with a drop of 10 gives 14 - 10 = 4.
    const float rise = (look.note.empty() ? 0 : roomForNote) - look.drop;
    panel = kit::panel(contentLayer, panelSize);
    kit::text(panel, title, {middle, titleY}, {.size = look.titleSize, .maxWidth = textWidth});
    kit::pictureInMiddle(kit::picture(panel, "images/common_alert_floor.png", {middle, floorY + rise}),
                         picture);
    const Label* const message =
        kit::text(panel, body, {middle, bodyY + rise}, {.size = look.bodySize, .maxWidth = textWidth});
    // Placed from the message's measured edge, so the note moves down as the message grows.
    if (!look.note.empty()) kit::text(panel, look.note, {middle, message->bounds().y - 12}, noteLook);
    kit::okButton(panel, {middle, look.buttonY}, [this] { closeAlert(); }, look.button);

    // Set before opening, because showAnimation takes the dim layer's current opacity as the
    // target of its fade.
    if (look.warmGround) {
        dimLayer->setColor(GetPopupBase::groundColor);
        dimLayer->setOpacity(GetPopupBase::groundOpacity);
    }
    if (look.confetti) ConfettiLayer::throwOn(*contentLayer, visibleCenter);
    if (look.sound) SoundManager::playSE(look.sound);
    return true;
}

}  // namespace dov
