/*
 * Keeps one callback and one time limit for each slot, and ends both with the first answer or the
 * timeout.
 */
#include "game/backup/PendingAnswers.h"

namespace dov {
namespace {

std::string timerOf(PendingAnswers::Slot slot) { return std::to_string(static_cast<int>(slot)); }

}  // namespace

void PendingAnswers::expect(Slot slot, bool wasAsked, Callback callback) {
    callbacks[slot] = std::move(callback);
    limits.once(timerOf(slot), wasAsked ? timeLimit : 0, [this, slot] { answer(slot, false, ""); });
}

void PendingAnswers::answer(Slot slot, bool success, const std::string& text) {
    limits.cancel(timerOf(slot));
    // Taken out before it runs, so the callback can start a new request in the same slot.
    const auto waiting = callbacks.extract(slot);
    if (waiting && waiting.mapped()) waiting.mapped()(success, text);
}

}  // namespace dov
