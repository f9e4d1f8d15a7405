#include "game/ui/MyMenuItem.h"

#include "game/app/SoundManager.h"

namespace dov {

void MyMenuItem::activate() {
    if (tapped) return;
    if (!allowContinuousTap) tapped = true;
    const ref<MyMenuItem> self = this;  // the callback may remove the button
    SpriteItem::activate();
    if (isMuted) return;
    SoundManager::playSE(isOK ? "sounds/6_se_select.mp3" : "sounds/7_se_close.mp3", false);
}

}  // namespace dov
