#pragma once

#include <jni.h>

#include <string>

namespace dov::java {

/// The text of a Java string; a missing one is empty.
std::string text(JNIEnv* env, jstring javaText);
jstring newText(JNIEnv* env, const std::string& text);
/// Returns the pending exception's text and clears it; no other JNI call is allowed while one is pending.
std::string takeException(JNIEnv& env);

}  // namespace dov::java
