/*
 * Shows a picture with a badge and reports touches as events that carry the icon's tag. The tag is
 * all the receiver gets to find the icon, so the creator must set it.
 */
#include "game/progress/screens/RankupIconSprite.h"

#include "game/progress/Events.h"
#include "game/ui/Kit.h"

namespace dov {

bool RankupIconSprite::init(const std::string& pictureFile, ICON_TYPE type) {
    if (!TouchableSprite::init("images/common_bonuspopup_levelup_unlock_bg.png")) return false;
    iconType = type;
    shouldGrayOut = false;
    kit::pictureInMiddle(this, pictureFile);
    kit::picture(this, "images/common_bonuspopup_levelup_icon_new.png", {size().width / 2, size().height});
    return true;
}

bool RankupIconSprite::onTouchBegan(const Touch& touch) {
    // A touch that the base declines sends no event.
    if (!TouchableSprite::onTouchBegan(touch)) return false;
    events::showTooltip.send({tag()});
    return true;
}

void RankupIconSprite::onTouchEnded(const Touch&) { events::hideTooltip.send({tag()}); }

}  // namespace dov
