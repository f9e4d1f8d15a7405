#include "game/home/screens/visitors/HomeMole.h"

#include "engine/base/Format.h"
#include "engine/scene/Director.h"
#include "game/app/SoundManager.h"
#include "game/home/Events.h"
#include "game/home/HomePosition.h"
#include "game/home/MorningBonusManager.h"
#include "game/home/screens/visitors/MoleBonusPopup.h"
#include "game/ui/ModalLayer.h"
#include "game/ui/effects/Shake.h"

namespace dov {

bool HomeMole::init() {
    const int kind = HomePosition::create(HomePosition::currentHomeId())->getMoleId();
    if (!SACBase::init(format("animation/sac/mole_%d.sam", kind))) return false;
    playSection("wait", true);
    swallowTouches(*this);  // otherwise the doghouse behind it would be tapped too
    return true;
}

void HomeMole::onTouchEnded(const Touch&) {
    if (!isTapped || !getIsEnable()) return;
    setIsEnable(false);
    SoundManager::playSE("sounds/6_se_select.mp3");
    startMoleBonusAnimation();
}

void HomeMole::startMoleBonusAnimation() {
    SoundManager::playSEMole(false);
    events::moleBonusStart.send();
    playSection("tap", [this] { digOut(); });
}

void HomeMole::digOut() {
    constexpr float pause = 0.2f;
    constexpr float quake = 0.4f;
    if (Node* const home = parent()->parent())
        home->run(sequence(delay(pause), Shake::create(quake, {30, 30}, true)));
    run(sequence(delay(pause + quake), call([this] {
                     SoundManager::playSEMole(false);
                     playSection("goout", [this] { getBonus(); });
                 })));
}

void HomeMole::getBonus() {
    // By now a tap on another visitor may have started a transition. The popup would open on the next scene
    // and outlive the mole, so the present waits for the player's next visit.
    if (director().isInTransition()) return;
    events::moleBonusEffect.send();
    const auto present = MorningBonusManager::getInstance()->acquireMorningBonus();
    const ref<MoleBonusPopup> popup =
        present ? MoleBonusPopup::create(present->itemId, present->num) : nullptr;
    if (!popup) return leave();
    popup->show(whileAlive(this, [this] { leave(); }));
}

void HomeMole::leave() {
    events::moleBonusFinish.send();
    SoundManager::playSEMole(false);
    playSection("tap", [this] { removeFromParent(); });
}

}  // namespace dov
