#include "game/app/startup/FailedWriteNotice.h"

#include "game/app/startup/SaveTroubleScene.h"
#include "game/ui/AlertView.h"

namespace dov {
namespace {

constexpr const char* timerKey = "keepShown";
constexpr double secondsBetweenLooks = 0.5;

}  // namespace

bool FailedWriteNotice::init() {
    // A timer shows the alert, because the event is sent from inside the call that failed.
    listeners.on(events::saveFailed, [this](SaveTrouble trouble) {
        timers.every(
            timerKey, secondsBetweenLooks, [this, trouble] { keepShown(trouble); }, Timers::forever, 0);
    });
    return true;
}

void FailedWriteNotice::keepShown(SaveTrouble trouble) {
    if (alert) return;
    alert = AlertView::showAlert(AlertView::messageBoxTag, SaveTroubleScene::failedWriteTexts(trouble),
                                 whileAlive(this, [this](int) { timers.cancel(timerKey); }));
}

}  // namespace dov
