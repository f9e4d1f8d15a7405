/*
 * Shows and hides the label's letters with a named timer. showText cancels that timer first, as it
 * would otherwise hide letters of the new words.
 */
#include "game/ui/characters/DotBalloon.h"

#include "engine/scene/Timers.h"
#include "game/ui/Kit.h"

namespace dov {
namespace {

constexpr int dotCount = 3;
const char* const dotTimer = "DotAnimation";

}  // namespace

void DotBalloon::showDotAnimation() {
    label->setText("・・・");
    timers().every(dotTimer, 0.2, [this, shown = 0]() mutable {
        for (int i = 0; i < dotCount; ++i) {
            if (Node* const dot = label->letter(i)) dot->setVisible(i < shown);
        }
        // Runs through 0, 1, 2, 3 and back to 0, so a cycle takes 0.8 seconds.
        shown = (shown + 1) % (dotCount + 1);
    });
}

void DotBalloon::showText(const std::string& words) {
    timers().cancel(dotTimer);
    label->setText(words);
}

}  // namespace dov
