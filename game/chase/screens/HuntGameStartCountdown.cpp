/*
 * Plays a chain of signs by giving each one its own delayed action up front, so no timer or
 * counter has to be kept. The last sign's action also runs the callback and removes the node.
 */
#include "game/chase/screens/HuntGameStartCountdown.h"

#include "engine/base/Format.h"
#include "engine/scene/Director.h"
#include "game/app/SoundManager.h"
#include "game/ui/Kit.h"

namespace dov {
namespace {

// One number's whole action: 0.3 to grow, 0.2 to stay and 0.1 to fade. A shorter value would make
// two numbers overlap.
constexpr float secondsPerNumber = 0.6f;
constexpr float pauseBeforeGo = 0.3f;

Act stayAndFade() { return sequence(delay(0.2f), together(fadeOut(0.1f), scaleTo(0.1f, 0.8f))); }

}  // namespace

void HuntGameStartCountdown::startCountdown(std::function<void()> go) {
    float start = 0;
    for (const int number : {3, 2, 1}) {
        addSign(format("images/hunt_game_label_start_%d.png", number))
            ->run(sequence(delay(start), scaleTo(0.3f, 1).ease(ease::backOut), stayAndFade()));
        start += secondsPerNumber;
    }
    // `start` is 1.8 here, so GO begins at 2.1, is full size at 2.7 and gone at 3.0.
    addSign("images/hunt_game_label_start_go.png")
        ->run(sequence(delay(start + pauseBeforeGo), call([] { SoundManager::playSEHuntGameStart(false); }),
                       scaleTo(0.6f, 1).ease(ease::elasticOut()), stayAndFade(),
                       call([this, go = std::move(go)] {
                           go();
                           removeFromParent();
                       })));
}

Node* HuntGameStartCountdown::addSign(const std::string& file) {
    Node* const sign = kit::picture(this, file, director().visibleCenter());
    sign->setScale(0);
    return sign;
}

}  // namespace dov
