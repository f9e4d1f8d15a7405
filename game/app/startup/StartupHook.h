#pragma once

struct JNIEnv_;

/// Called by the phone's glue code, or by the desktop program, when the native side starts. Creates the
/// GameApplication that Application::current then returns, and destroys an earlier one.
extern "C" [[gnu::visibility("default")]] void dovrelin_app_init(JNIEnv_* environment);

namespace dov {

/// Destroys the current GameApplication. A phone just kills the process; the desktop program cleans up first.
void releaseApplication();

}  // namespace dov
