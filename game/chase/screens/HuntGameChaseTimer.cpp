/*
 * Draws a badge with a caption and the seconds left, which the owner passes in; the badge doesn't
 * count by itself. `init` uses `updateTime` for the first number too, so a game that starts with
 * few seconds begins with the warning.
 */
#include "game/chase/screens/HuntGameChaseTimer.h"

#include <utility>

#include "game/app/LocalizedString.h"
#include "game/app/SoundManager.h"
#include "game/ui/Kit.h"

namespace dov {
namespace {

constexpr Vec2 badgePlace{225, 1028};
constexpr Vec2 captionPlace{74, 9};
constexpr Color captionColor{255, 239, 215};
constexpr Color captionOutline{133, 75, 23};
constexpr Color warningColor{196, 90, 52};
constexpr int warnsFrom = 5;

}  // namespace

bool HuntGameChaseTimer::init(int seconds) {
    if (!Sprite::init("images/hunt_game_time_bg.png")) return false;
    setPosition(badgePlace);
    kit::caption(this, LocalizedString("hunt_game_chase_timer_label", "残り時間"), captionPlace,
                 {28, captionOutline})
        ->setColor(captionColor);
    digits = kit::text(this, "", size().center(), 74);
    digits->setSpacing(-3.7f);
    updateTime(seconds);
    return true;
}

void HuntGameChaseTimer::updateTime(int seconds) {
    // Repeated calls within one second stop here, so the pulse and the sound come once per number.
    if (std::exchange(shownSeconds, seconds) == seconds) return;
    digits->setText(std::to_string(seconds));
    // 6 still returns here; 5 is the first number to get the warning.
    if (seconds > warnsFrom) return;
    digits->setColor(warningColor);
    digits->run(sequence(scaleTo(0.1f, 1.5f), scaleTo(0.2f, 1)).ease(ease::sineInOut));
    SoundManager::playSEHurry(false);
}

}  // namespace dov
