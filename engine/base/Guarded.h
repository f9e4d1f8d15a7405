#pragma once

namespace dov {

/// Logs the exception that is being handled, once for each text.
void logException();

/// Runs a callback from the engine into the game: a tap, a timer's call, the handler of an event. What it
/// throws is logged as an error and ends this call alone, so the frame goes on and the player keeps the game.
template <class Call>
void guarded(const Call& call) {
    try {
        call();
    } catch (...) {
        logException();
    }
}

}  // namespace dov
