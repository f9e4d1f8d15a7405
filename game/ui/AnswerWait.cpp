#include "game/ui/AnswerWait.h"

#include "game/app/Events.h"
#include "game/core/ConnectionUtils.h"
#include "game/ui/AlertView.h"

namespace dov {

bool AnswerWait::isOnline(const Alert& offline) const {
    if (ConnectionUtils::checkConnection()) return true;
    show(offline);
    return false;
}

void AnswerWait::begin(Alert failure, double seconds) {
    failureAlert = std::move(failure);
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

void AnswerWait::show(const Alert& alert) const {
    const auto dismissed = [owner = std::weak_ptr(life), closed = alert.closed](int) {
        if (closed && !owner.expired()) closed();
    };
    AlertView::showMessageBox(alert.title, alert.body, dismissed, alert.layer);
}

}  // namespace dov
