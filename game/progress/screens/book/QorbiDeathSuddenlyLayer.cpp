/*
 * Plays a short scare scene as a chain in which the end of one picture's action starts the next
 * step. `showWord` calls itself for letters 1 to 4, then come the zigzag, the ghost together with
 * the outcry, and the fade that removes the layer. The steps take about 4 x 0.25, 0.8, 1.5 and 1
 * seconds, 4.3 in all.
 */
#include "game/progress/screens/book/QorbiDeathSuddenlyLayer.h"

#include "engine/base/Format.h"
#include "engine/scene/ColorLayer.h"
#include "engine/scene/Director.h"
#include "game/app/SoundManager.h"
#include "game/ui/Kit.h"
#include "game/ui/effects/Shake.h"

namespace dov {
namespace {

/// The numbers in the pictures' file names; those of the letters are 1 to 4.
enum { lastLetter = 4, zigzag = 5, outcry = 6 };
// Drawing order, from back to front. A shade added for a later letter still lies behind the
// letters that are already there.
enum Depth { darkness, words, ghost };

// Offsets from the middle of the screen, and the distance between the letters
constexpr float firstLetterX = -150;
constexpr float letterStep = 100;
constexpr Vec2 outcryAt{0, 300};
constexpr Vec2 ghostWay[] = {{0, 300}, {0, 160}, {0, 150}};

constexpr Color shade{0, 0, 0, 102};

Act slam(float shakeSeconds) {
    return sequence(together(scaleTo(0.1f, 1), fadeIn(0.1f)), Shake::create(shakeSeconds, {5, 5}, false, 5));
}

}  // namespace

/// Adds a large, pale picture, which the caller then shrinks to its real size.
Node* QorbiDeathSuddenlyLayer::addPicture(int number, Vec2 offset) {
    Sprite* const picture = kit::picture(this, format("images/note_detail_popup_deadend_%d.png", number),
                                         director().visibleCenter() + offset, 2);
    picture->setOpacity(50);
    picture->setZ(words);
    return picture;
}

void QorbiDeathSuddenlyLayer::showWord(int number) {
    SoundManager::playSEQorbiDeath1(false);
    // Letters 1 to 3 each add a shade of 102/255, or 40%, so about 0.6 x 0.6 x 0.6 = 22% of the
    // light is left.
    if (number < lastLetter) addChild(ColorLayer::create(shade), darkness);
    const auto next = [this, number] {
        if (number < lastLetter) {
            showWord(number + 1);
        } else {
            showGizaGiza();
        }
    };
    // The letters stand at x -150, -50, 50 and 150.
    addPicture(number, {firstLetterX + letterStep * static_cast<float>(number - 1), 0})
        ->run(sequence(slam(0.15f), call(next)));
}

void QorbiDeathSuddenlyLayer::showGizaGiza() {
    constexpr float seconds = 0.4f;
    SoundManager::playSEQorbiDeath1(false);
    const Act land = together(scaleTo(seconds, 1).ease(ease::bounceOut), fadeIn(seconds),
                              Shake::create(seconds, {10, 10}, false));
    addPicture(zigzag, {})->run(sequence(land, delay(seconds), call([this] { showQorbi(); }), call([this] {
                                             showGaan();
                                         })));
}

void QorbiDeathSuddenlyLayer::showQorbi() {
    const Vec2 middle = director().visibleCenter();
    Sprite* const picture =
        kit::picture(this, "images/note_detail_popup_deadend_qorbi.png", middle + ghostWay[0]);
    picture->setZ(ghost);
    const auto floatTo = [middle](Vec2 offset) { return moveTo(2, middle + offset).ease(ease::inOut(2)); };
    // After the first descent from 300 to 160 the ghost hovers between 160 and 150. The loop has
    // no end of its own; it stops when the layer is removed.
    picture->run(sequence(floatTo(ghostWay[1]), floatTo(ghostWay[2])).forever());
}

void QorbiDeathSuddenlyLayer::showGaan() {
    SoundManager::playSEQorbiDeath2(false);
    addPicture(outcry, outcryAt)->run(sequence(slam(0.4f), delay(1), call([this] { hide(); })));
}

void QorbiDeathSuddenlyLayer::hide() {
    // Without this the fade would not reach the pictures and shades, which are children of the
    // layer.
    cascadeOpacityToAll();
    run(sequence(fadeOut(1), removeSelf()));
}

}  // namespace dov
