#pragma once

struct JNIEnv_;

/// What the phone's glue calls when the native side starts, and the desktop program in its place. It makes
/// the one GameApplication, which Application::current returns from then on; an earlier one is destroyed.
extern "C" [[gnu::visibility("default")]] void dovrelin_app_init(JNIEnv_* environment);

namespace dov {

/// Destroys that application. A phone just ends the process; the desktop program tidies up first.
void releaseApplication();

}  // namespace dov
