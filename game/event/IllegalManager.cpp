/*
 * Keeps a warning flag in the settings and, apart from it, a cheat status in the user data. An odd
 * status means that a talk is due, an even one that none is.
 */
#include "game/event/IllegalManager.h"

#include "engine/base/Format.h"
#include "engine/io/Settings.h"
#include "game/app/GATracker.h"
#include "game/core/UserData.h"

namespace dov {
namespace {
constexpr const char* warningKey = "DefaultKeyShouldShowTimeWarning";
}

bool IllegalManager::shouldShowTimeWarning() { return settings().getBool(warningKey); }

void IllegalManager::changeTimeWarningFlag(bool isDue) {
    settings().set(warningKey, isDue);
    settings().flush();
}

int IllegalManager::getStatus() { return UserData::getInstance()->getIllegalFlag(); }

bool IllegalManager::changeStatus(Status status) { return UserData::getInstance()->setIllegalFlag(status); }

void IllegalManager::proceedIllegalFlag() {
    const int status = getStatus();
    if (shouldShowIllegalEvent() || status == marked || !changeStatus(static_cast<Status>(status + 1)))
        return;
    // Uses the status from before the step: going from 2 to 3 is reported as "cheat_2".
    GATracker::trackEvent(GATracker::Category::cheat, "cheat", format("cheat_%d", status / 2 + 1), 1);
}

void IllegalManager::didShowIllegalEvent(int talk) {
    // The second talk stores 4, `secondTalkShown`.
    if (talk >= 1 && talk <= 3) changeStatus(static_cast<Status>(2 * talk));
}

}  // namespace dov
