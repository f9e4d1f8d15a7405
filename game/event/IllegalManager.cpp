#include "game/event/IllegalManager.h"

#include "engine/io/Settings.h"

namespace dov {
namespace {
constexpr const char* warningKey = "DefaultKeyShouldShowTimeWarning";
}

bool IllegalManager::shouldShowTimeWarning() { return settings().getBool(warningKey); }

void IllegalManager::changeTimeWarningFlag(bool isDue) {
    settings().set(warningKey, isDue);
    settings().flush();
}

}  // namespace dov
