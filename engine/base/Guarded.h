#pragma once

namespace dov {

/// Logs the current exception; repeated messages are logged once.
void logException();

/// Runs a callback of the game: a tap, a timer, an event handler. An exception is logged as an error and ends
/// only this callback, so the game continues.
template <class Call>
void guarded(const Call& call) {
    try {
        call();
    } catch (...) {
        logException();
    }
}

}  // namespace dov
