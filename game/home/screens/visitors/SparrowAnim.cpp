/*
 * Hops a sparrow in from the left, offers a video at a tap, and hops it out to the right once the
 * offer is settled. `init` only places the bird, and `startAnimation` sets it moving. The popup's
 * answer either starts the video or sends the bird off; a watched video leads to the reward and
 * its message, and closing that also sends it off. `isBusy` blocks further taps meanwhile.
 */
#include "game/home/screens/visitors/SparrowAnim.h"

#include "engine/base/Format.h"
#include "engine/scene/Director.h"
#include "engine/scene/Timers.h"
#include "game/app/LocalizedString.h"
#include "game/app/SoundManager.h"
#include "game/home/HomeVideoBonusManager.h"
#include "game/home/screens/visitors/BirdBonusPopup.h"
#include "game/ui/AlertView.h"
#include "game/ui/ModalLayer.h"

namespace dov {
namespace {

constexpr float groundY = 217;
constexpr Vec2 firstStop{176, groundY};
constexpr Vec2 perch{352, groundY};

constexpr float hopSeconds = 0.35f;
constexpr float hopHeight = 20;
constexpr float pauseBetweenHops = 0.2f;

}  // namespace

bool SparrowAnim::init() {
    if (!Sparrow::init()) return false;
    setAnchor({0.5f, 0});
    // The anchor is at the bottom centre, so the bird's right edge starts at x = 0: a width of 100
    // gives x = -50.
    setPosition(-size().width / 2, groundY);
    swallowTouches(*this);  // otherwise a tap while it hops past the traps would open them too
    return true;
}

void SparrowAnim::startAnimation() {
    const auto hopTo = [this](Vec2 place) {
        return sequence(call([this] { playSection("jump", false); }),
                        jumpTo(hopSeconds, place, hopHeight, 1).ease(ease::expoInOut),
                        call([this] { playSection("wait", true); }));
    };
    run(sequence(hopTo(firstStop), delay(pauseBetweenHops), hopTo(perch)));
}

void SparrowAnim::onTouchEnded(const Touch&) {
    // `isBusy` is set only when the touch was a tap, because `||` skips the exchange otherwise.
    if (!isTapped || std::exchange(isBusy, true)) return;
    SoundManager::playSESparrow(false);
    // Once true, this stays true and saves nothing more; a false result is tried again at the next
    // tap.
    isCounted = isCounted || HomeVideoBonusManager::saveBonusHistory();
    BirdBonusPopup::create([this](bool wantsVideo) { answer(wantsVideo); })->show();
    video.announce();
}

void SparrowAnim::answer(bool wantsVideo) {
    if (wantsVideo) return video.watch();
    video.decline();
    moveOut();
}

void SparrowAnim::videoWatched() {
    isBusy = true;  // an ad network may report the end of the video before its reward
    timers().once("getBonus", 0.1, [this] { getBonus(); });
}

void SparrowAnim::getBonus() {
    const auto reward = HomeVideoBonusManager::acquireBonus();
    if (!reward) return moveOut();
    const std::string body =
        reward->itemId == HomeVideoBonusManager::goldenBone
            ? LocalizedString("sparrow_anim_bonus_body_fever",
                              "金の骨をGET！\nてんちょーのテンションが\nあがっている…")
            : format(LocalizedString("sparrow_anim_bonus_body_dia", "ダイヤ%d個ゲットした！"), reward->num);
    AlertView::showMessageBox(LocalizedString("sparrow_anim_bonus_title", "バードチャンス"), body,
                              whileAlive(this, [this](int) { moveOut(); }));
}

void SparrowAnim::moveOut() {
    stopAllActions();  // it may still be hopping in
    SoundManager::playSESparrow(false);
    playSection("doubleJump", true);
    const float outside = director().visibleOrigin().x + director().visibleSize().width + size().width;
    // Two equal hops cover the way from wherever the bird is now. From x = 352 to an outside of
    // 740, each hop is 194 wide.
    const Act hop = jumpBy(hopSeconds, {(outside - position().x) / 2, 0}, hopHeight, 1).ease(ease::expoInOut);
    run(sequence(hop, delay(pauseBetweenHops), hop, removeSelf()));
}

}  // namespace dov
