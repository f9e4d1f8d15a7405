/*
 * Flips a stored state on each tap that the base class accepts, shows the matching picture and
 * reports the new state.
 */
#include "game/ui/MenuToggleSprite.h"

#include "game/app/SoundManager.h"

namespace dov {

bool MenuToggleSprite::init() {
    if (!TouchableSprite::init("images/menu_btn_switch_on.png")) return false;
    toggle(isOn);
    return true;
}

void MenuToggleSprite::toggle(bool on) {
    setPicture(on ? "images/menu_btn_switch_on.png" : "images/menu_btn_switch_off.png");
    isOn = on;
    // Runs even if the state is unchanged; getIsOn already returns the new value here.
    if (callback) callback(on);
}

void MenuToggleSprite::onTouchEnded(const Touch& touch) {
    TouchableSprite::onTouchEnded(touch);
    if (!isTapped) return;
    SoundManager::playSE("sounds/6_se_select.mp3", false);
    toggle(!isOn);
}

}  // namespace dov
