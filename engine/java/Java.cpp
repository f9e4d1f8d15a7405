/*
 * Calls static Java methods through JNI and converts arguments and results between C++ and Java. A
 * call enters at invoke, which looks up the method id, turns the arguments into jvalues inside a
 * frame of local references and picks the JNI call from the return type in the signature. The
 * machine pointer, set by JNI_OnLoad, chooses the way: while it is null, a call is written down as
 * text and answered from the stubs instead. Failures come back as an empty optional, with no Java
 * exception left pending.
 */
#include "engine/java/Java.h"

#include <dlfcn.h>

#include <filesystem>
#include <map>

#include "engine/base/Format.h"
#include "engine/base/Log.h"
#include "engine/base/Utf8.h"
#include "engine/java/Jni.h"

namespace dov::java {
namespace {

JavaVM* machine = nullptr;

// A null id marks a lookup that failed.
struct Method {
    jclass owner = nullptr;  // a global reference, which keeps the id valid
    jmethodID id = nullptr;
};

std::vector<std::string> written;
// The key has the class name without its package and no signature, so overloads share one stub.
std::map<std::string, Value> answers;  // by class and method

// Without a slash, npos + 1 wraps around to 0 and the whole path is returned; "a/b/Ads" gives
// "Ads".
std::string lastPart(const std::string& path) { return path.substr(path.rfind('/') + 1); }

std::string shown(const Value& value) {
    struct Writer {
        std::string operator()(std::monostate) const { return "null"; }
        std::string operator()(bool flag) const { return flag ? "true" : "false"; }
        std::string operator()(int number) const { return std::to_string(number); }
        std::string operator()(float number) const { return format("%.2f", number); }
        std::string operator()(const std::string& text) const { return '"' + text + '"'; }
    };
    return std::visit(Writer(), value);
}

// Writes the call down in the form Ads.show("menu", 2) and looks for a stub. An empty optional
// means a missing method, while a stub that holds an empty value still counts as a successful
// call.
std::optional<Value> answerWithoutMachine(const std::string& method, const std::vector<Value>& arguments) {
    std::string line = method + "(";
    // Only the first argument sees an open bracket at the end, because shown puts texts in quotes;
    // so a text such as "(" can't swallow a comma.
    for (const Value& argument : arguments) line += (line.back() == '(' ? "" : ", ") + shown(argument);
    constexpr size_t enough = 10000;  // limits the memory used by long runs without Java
    if (written.size() < enough) written.push_back(line + ")");
    const auto answer = answers.find(method);
    return answer == answers.end() ? std::nullopt : std::optional(answer->second);
}

// Looks a method up once per path, name and signature. Failures are cached too, so a missing
// method is logged once and not searched again. The reference stays valid because map entries
// don't move.
const Method& find(JNIEnv& env, const char* path, const char* name, const std::string& signature) {
    static std::map<std::string, Method> known;
    const auto [entry, isNew] = known.try_emplace(std::string(path) + "." + name + signature);
    Method& method = entry->second;
    if (!isNew) return method;
    if (const jclass owner = env.FindClass(path)) {
        method.owner = static_cast<jclass>(env.NewGlobalRef(owner));
        method.id = env.GetStaticMethodID(owner, name, signature.c_str());
    }
    // A failed lookup leaves an exception pending, and takeException has to clear it before the
    // next JNI call.
    if (!method.id) log::warning("Missing Java method " + entry->first + ": " + takeException(env));
    return method;
}

// A jvalue is a union, and at most one of these branches writes to it. An empty value matches none
// and stays zero, which Java sees as null. A new string is a local reference, which the frame in
// invoke releases.
jvalue toJava(JNIEnv& env, const Value& value) {
    jvalue result{};
    if (const auto* flag = std::get_if<bool>(&value)) result.z = *flag;
    if (const auto* number = std::get_if<int>(&value)) result.i = *number;
    if (const auto* number = std::get_if<float>(&value)) result.f = *number;
    if (const auto* text = std::get_if<std::string>(&value)) result.l = newText(&env, *text);
    return result;
}

// The letter is the first one of the return type; the default case takes the "L" of a string.
Value callStatic(JNIEnv& env, const Method& method, char answer, const jvalue* arguments) {
    switch (answer) {
        case 'Z':
            return env.CallStaticBooleanMethodA(method.owner, method.id, arguments) == JNI_TRUE;
        case 'I':
            return int(env.CallStaticIntMethodA(method.owner, method.id, arguments));
        case 'F':
            return float(env.CallStaticFloatMethodA(method.owner, method.id, arguments));
        case 'V':
            env.CallStaticVoidMethodA(method.owner, method.id, arguments);
            return {};
        default: {
            const jobject object = env.CallStaticObjectMethodA(method.owner, method.id, arguments);
            // After an exception the object must not be used, so invoke gets an empty value and
            // then drops it.
            return env.ExceptionCheck() ? Value() : text(&env, static_cast<jstring>(object));
        }
    }
}

}  // namespace

std::string text(JNIEnv* env, jstring javaText) {
    if (!javaText) return {};
    // Copies the UTF-16 units into its own buffer, so there is nothing to release. JNI's UTF
    // functions use a modified UTF-8, which encodes emoji differently.
    std::u16string units(env->GetStringLength(javaText), u'\0');
    env->GetStringRegion(javaText, 0, static_cast<jsize>(units.size()),
                         reinterpret_cast<jchar*>(units.data()));
    return utf8::fromUtf16(units);
}

jstring newText(JNIEnv* env, const std::string& text) {
    const std::u16string units = utf8::toUtf16(text);
    return env->NewString(reinterpret_cast<const jchar*>(units.data()), static_cast<jsize>(units.size()));
}

std::string takeException(JNIEnv& env) {
    const jthrowable thrown = env.ExceptionOccurred();
    if (!thrown) return {};
    // Must come before GetMethodID and the call of toString, which are not allowed while an
    // exception is pending.
    env.ExceptionClear();
    const jmethodID toString =
        env.GetMethodID(env.GetObjectClass(thrown), "toString", "()Ljava/lang/String;");
    const auto message = static_cast<jstring>(env.CallObjectMethod(thrown, toString));
    if (!env.ExceptionCheck()) return text(&env, message);
    // toString itself may throw, and that exception must not stay pending either.
    env.ExceptionClear();
    return "an exception without a message";
}

std::optional<Value> Class::invoke(const char* name, const std::string& signature,
                                   const std::vector<Value>& arguments) const {
    const std::string called = lastPart(path) + "." + name;
    if (!machine) return answerWithoutMachine(called, arguments);
    JNIEnv* env = nullptr;
    if (machine->GetEnv(reinterpret_cast<void**>(&env), JNI_VERSION_1_6) != JNI_OK) {
        log::error(called + " was called from a thread that is not attached to the JVM");
        return std::nullopt;
    }
    // Room for one reference per argument, plus some for the class, the result and an exception.
    // Without the frame, references would pile up in a native thread that doesn't return to Java.
    if (env->PushLocalFrame(static_cast<jint>(arguments.size()) + 8) != JNI_OK) {
        env->ExceptionClear();
        return std::nullopt;
    }
    std::optional<Value> answer;
    const Method& method = find(*env, path, name, signature);
    if (method.id) {
        std::vector<jvalue> values;
        values.reserve(arguments.size());
        for (const Value& argument : arguments) values.push_back(toJava(*env, argument));
        // The letter after the bracket is the return type: "(IZ)V" gives "V".
        answer = callStatic(*env, method, signature[signature.find(')') + 1], values.data());
        if (env->ExceptionCheck()) {
            log::error(called + " failed: " + takeException(*env));
            answer.reset();
        }
    }
    // The answer is a C++ value by now, so no local reference has to outlive the frame.
    env->PopLocalFrame(nullptr);
    return answer;
}

std::string libraryFile() {
    Dl_info place{};
    dladdr(&machine, &place);  // any address inside this library will do
    return place.dli_fname ? std::filesystem::absolute(place.dli_fname).string() : "";
}

const std::vector<std::string>& asked() { return written; }

void answerWith(const std::string& className, const std::string& method, Value answer) {
    answers[className + "." + method] = std::move(answer);
}

void forget() {
    written.clear();
    answers.clear();
}

}  // namespace dov::java

/// The JVM calls this when it loads the library.
extern "C" JNIEXPORT jint JNICALL JNI_OnLoad(JavaVM* loader, void*) {
    dov::java::machine = loader;
    return JNI_VERSION_1_6;
}
