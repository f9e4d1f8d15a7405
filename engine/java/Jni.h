#pragma once

#include <jni.h>

#include <string>

namespace dov::java {

/// Converts a Java string; null becomes an empty one.
std::string text(JNIEnv* env, jstring javaText);
jstring newText(JNIEnv* env, const std::string& text);
/// Returns the pending exception's text and clears it; hardly any other JNI call is allowed while one is
/// pending.
std::string takeException(JNIEnv& env);

}  // namespace dov::java
