/*
 * Adds a tip mark to the window dog and, on a tap, plays a bark and the tap animation, goes back
 * to waiting and shows a tip.
 */
#include "game/restaurant/screens/kitchen/DogRestaurant.h"

#include "game/app/SoundManager.h"
#include "game/app/TipsManager.h"
#include "game/ui/Kit.h"

namespace dov {

bool DogRestaurant::init() {
    if (!DogOnWindow::init()) return false;
    hint = kit::picture(this, "images/cooking_popup_hint.png", {131, 94});
    refresh();
    return true;
}

void DogRestaurant::refresh() { hint->setVisible(TipsManager::shouldShowTips()); }

void DogRestaurant::onTouchEnded(const Touch& touch) {
    DogOnWindow::onTouchEnded(touch);
    if (!isTapped) return;
    SoundManager::playSEDogNormal(false);
    playSection("tap", [this] { playSection("wait", true); });
    // The callback checks the mark again, and whileAlive covers the case that the dog is gone by
    // then.
    TipsManager::showTips(whileAlive(this, [this] { refresh(); }));
}

}  // namespace dov
