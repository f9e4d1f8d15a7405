/*
 * Fades in three pictures one after another, then lets the last one, the balloon, drift up and
 * down while a picture inside it changes. init only builds the nodes and starts their actions,
 * which then run by themselves. The thought is a child of the balloon, so it drifts along.
 */
#include "game/ui/talk/ThoughtBalloon.h"

#include "engine/base/Format.h"
#include "game/ui/Kit.h"

namespace dov {
namespace {

constexpr struct {
    float delay;
    float seconds;
} fades[] = {{0.1f, 0.4f}, {0.3f, 0.4f}, {0.5f, 0.3f}};
// The last fade begins at 0.5 and takes 0.3.
constexpr float wholeBalloon = 0.8f;  // seconds until the whole balloon is shown

constexpr Vec2 pictureAt{118, 94};
constexpr float changeSeconds = 0.3f;
constexpr float staySeconds = 1.5f;

}  // namespace

bool ThoughtBalloon::init(const Vec2 (&places)[3], const std::vector<std::string>& pictures) {
    Sprite* balloon = nullptr;
    for (int i = 0; i < 3; ++i) {
        balloon = kit::picture(this, format("images/talk_tutorial_popup_%d.png", i + 1), places[i]);
        if (!balloon) return false;
        balloon->setOpacity(0);
        balloon->run(sequence(delay(fades[i].delay), fadeIn(fades[i].seconds)));
    }
    const Act rise = moveBy(1.5f, {0, 10}).ease(ease::sineInOut);
    balloon->run(sequence(delay(wholeBalloon), sequence(rise, rise.reversed()).forever()));

    Sprite* const thought = kit::picture(balloon, pictures.front(), pictureAt);
    if (!thought) return false;
    thought->setOpacity(0);
    // The first round fades out a sprite that is still invisible and sets pictures[0] again, so
    // the first picture appears from 1.1 seconds. The vector is captured by copy and outlives
    // init.
    const Act change = sequence(fadeOut(changeSeconds),
                                call([=, this] { thought->setPicture(pictures[shown++ % pictures.size()]); }),
                                fadeIn(changeSeconds), delay(staySeconds));
    thought->run(sequence(delay(wholeBalloon), pictures.size() > 1 ? change.forever() : change));
    return true;
}

}  // namespace dov
