/*
 * Guards one request at a time with `request`, a token that marks the wait as active and also
 * identifies it. Every outcome passes through `end`, which clears the token, so that only the
 * first one counts.
 */
#include "game/ui/AnswerWait.h"

#include "game/app/Events.h"
#include "game/core/ConnectionUtils.h"
#include "game/ui/AlertView.h"

namespace dov {

void AnswerWait::Alert::show() const {
    const auto dismissed = [then = closed](int) {
        if (then) then();
    };
    AlertView::showMessageBox(title, body, dismissed, layer);
}

bool AnswerWait::isOnline(const Alert& offline) const {
    if (ConnectionUtils::checkConnection()) return true;
    show(offline);
    return false;
}

void AnswerWait::begin(Alert failure, double seconds) {
    failureAlert = std::move(failure);
    // The new token expires replies to an earlier request. The overlay is requested only if no
    // wait was already showing it.
    if (!std::exchange(request, std::make_shared<Token>())) events::showHud.send();
    timers.once("time_limit", seconds, [this] { fail(); });
}

bool AnswerWait::end() {
    if (!std::exchange(request, nullptr)) return false;
    timers.cancelAll();
    events::hideHud.send();
    return true;
}

void AnswerWait::fail(const Alert& alert) {
    if (end()) show(alert);
}

void AnswerWait::show(Alert alert) const {
    alert.closed = [owner = std::weak_ptr(life), closed = std::move(alert.closed)] {
        if (closed && !owner.expired()) closed();
    };
    alert.show();
}

}  // namespace dov
