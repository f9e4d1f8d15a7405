#pragma once

#include "engine/java/Jni.h"
#include "engine/scene/Director.h"

/// Defines a native method of one of the app's Java classes. Java calls it on its own threads, so it copies
/// its arguments, posts the work to the main thread and returns:
///
///     ENTRY_POINT(SNSShare, shareCallback)(JNIEnv*, jclass, jint result) {
///         director().post([result] { events::snsShare.send(result); });
///     }
#define ENTRY_POINT(Class, method) \
    extern "C" JNIEXPORT void JNICALL Java_jp_velmora_pravutils_##Class##_##method
