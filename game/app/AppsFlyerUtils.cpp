/*
 * Forwards the event to the app's Java class of the same name.
 */
#include "game/app/AppsFlyerUtils.h"

#include "engine/java/Java.h"

namespace dov {

void AppsFlyerUtils::trackTutorialCompletion() {
    java::Class("jp/velmora/pravutils/AppsFlyerUtils").call("trackTutorialCompletion");
}

}  // namespace dov
