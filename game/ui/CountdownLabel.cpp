/*
 * Shows a remaining time that it asks for anew on each update and never counts down itself, so
 * missed ticks cause no drift. `refresh` fetches and formats the seconds, and `tick` adds the
 * report that the time is over.
 */
#include "game/ui/CountdownLabel.h"

#include <algorithm>
#include <climits>

#include "engine/base/Format.h"
#include "game/app/LangManager.h"
#include "game/core/Events.h"
#include "game/ui/Kit.h"

namespace dov {

std::string CountdownLabel::textOf(int64_t seconds, Form form) {
    // The limit comes before the cast, so that a huge value can't overflow `int`. A negative one
    // becomes 0.
    const auto left = static_cast<int>(std::clamp<int64_t>(seconds, 0, INT_MAX));
    if (form == hours) return format("%02d:%02d:%02d", left / 3600, left % 3600 / 60, left % 60);
    return format(form == minutes ? "%02d:%02d" : "%d:%02d", left / 60, left % 60);
}

CountdownLabel* CountdownLabel::addTo(Node* parent, Vec2 at, float fontSize, Form form,
                                      SecondsLeft secondsLeft) {
    const ref<CountdownLabel> label = create(fontSize, form, std::move(secondsLeft));
    label->setPosition(at);
    parent->addChild(label);
    return label;
}

bool CountdownLabel::init(float fontSize, Form form, SecondsLeft secondsLeft) {
    if (!Label::init("", LangManager::getFontName(), fontSize)) return false;
    setColor(kit::brown);
    shownForm = form;
    askSecondsLeft = std::move(secondsLeft);
    // `refresh` calls `askSecondsLeft` and reads `shownForm`, so both must be set by now.
    refresh();
    on(events::secTick, [this] { tick(); });
    return true;
}

void CountdownLabel::onEnter() {
    Label::onEnter();
    refresh();
}

int64_t CountdownLabel::refresh() {
    const int64_t left = std::max<int64_t>(askSecondsLeft(), 0);
    setText(textOf(left, shownForm));
    if (left > 0) wasOver = false;
    return left;
}

void CountdownLabel::tick() {
    if (!isRunning() || refresh() > 0) return;
    // `wasOver` is set even without a callback, so one that is added later waits until time was
    // left and ran out again.
    if (!std::exchange(wasOver, true) && onOver) onOver();
}

}  // namespace dov
