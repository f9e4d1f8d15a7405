#include "game/home/screens/buildings/HomeBuilding.h"

#include "engine/base/Format.h"
#include "game/app/SoundManager.h"
#include "game/ui/Kit.h"

namespace dov {

bool HomeBuilding::init(const char* picture, int illustId, const NamePlate& name) {
    if (!Sprite::init(format(picture, illustId))) return false;
    kit::caption(this, name.text, name.place, {name.fontSize, kit::brown, 3});
    return true;
}

void HomeBuilding::onTouchEnded(const Touch& touch) {
    TouchableSprite::onTouchEnded(touch);
    if (isTapped && getIsEnable()) enter();
}

void HomeBuilding::playTapSound() { SoundManager::playSE("sounds/6_se_select.mp3"); }

}  // namespace dov
