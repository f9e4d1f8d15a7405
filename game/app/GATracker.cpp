/*
 * Hands both calls unchanged to one Java class, where methods are found by their name as text, so
 * a renamed Java method must be renamed here too.
 */
#include "game/app/GATracker.h"

#include "engine/java/Java.h"

namespace dov {
namespace {
constexpr java::Class phone{"jp/velmora/pravutils/GAUtils"};
}

void GATracker::trackScreen(const std::string& screen) { phone.call("trackScreen", screen); }

void GATracker::trackEvent(const std::string& category, const std::string& action, const std::string& label,
                           int value) {
    phone.call("trackEvent", category, action, label, value);
}

}  // namespace dov
