/*
 * Holds the single GameApplication between the start of the native side and its release.
 */
#include "game/app/startup/StartupHook.h"

#include <memory>

#include "engine/base/Log.h"
#include "game/app/startup/GameApplication.h"

namespace {

std::unique_ptr<dov::GameApplication> application;

}  // namespace

void dovrelin_app_init(JNIEnv_*) {
    dov::log::info("main: dovrelin_app_init");
    // The new object is constructed before the assignment destroys an earlier one.
    application = std::make_unique<dov::GameApplication>();
}

void dov::releaseApplication() { application = nullptr; }
