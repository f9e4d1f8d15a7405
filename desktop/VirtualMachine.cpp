#include "desktop/VirtualMachine.h"

#include <dlfcn.h>
#include <jni.h>
#include <langinfo.h>

#include <atomic>
#include <clocale>
#include <cmath>
#include <cstdlib>
#include <future>
#include <memory>
#include <string_view>
#include <vector>

#include "desktop/AdPanel.h"
#include "desktop/NoticePanel.h"
#include "desktop/PhoneSettings.h"
#include "desktop/QuestionPanel.h"
#include "engine/app/Clock.h"
#include "engine/app/FrameLoop.h"
#include "engine/base/Log.h"
#include "engine/io/Files.h"
#include "engine/java/Java.h"
#include "engine/java/Jni.h"
#include "engine/scene/Director.h"
#include "game/core/Hosts.h"

namespace dov::virtualMachine {
namespace {

constexpr const char* phonePath = "jp/velmora/pravutils/Phone";
constexpr java::Class phone{phonePath};

JavaVM* machine = nullptr;
jclass phoneClass = nullptr;
jmethodID runMethod = nullptr;
std::atomic<int> underWay{0};

JNIEnv& environment() {
    void* env = nullptr;
    machine->GetEnv(&env, JNI_VERSION_1_6);
    return *static_cast<JNIEnv*>(env);
}

/// A Java callback to run later, kept alive until then.
class Report {
  public:
    explicit Report(jobject runnable) : object(environment().NewGlobalRef(runnable)) {}
    ~Report() { environment().DeleteGlobalRef(object); }
    Report(const Report&) = delete;
    Report& operator=(const Report&) = delete;

    void send() const {
        JNIEnv& env = environment();
        ++underWay;
        env.CallStaticVoidMethod(phoneClass, runMethod, object);
        if (!env.ExceptionCheck()) return;
        --underWay;
        log::error("Phone.run failed: " + java::takeException(env));
    }

  private:
    jobject object;
};

/// Runs the Java callback when `deviceClock::uptime` reaches `time`. It waits in posted tasks, which also run
/// while the game is paused.
void sendAt(int64_t time, std::shared_ptr<Report> report) {
    director().post([time, report = std::move(report)] {
        if (deviceClock::uptime() < time) return sendAt(time, report);
        report->send();
    });
}

// The native methods of the class Phone, from `after` to `writableFolder`

void after(JNIEnv*, jclass, jdouble seconds, jobject runnable) {
    director().post([seconds, report = std::make_shared<Report>(runnable)] {
        sendAt(deviceClock::uptime() + std::llround(seconds * 1e6), report);
    });
}

void notice(JNIEnv* env, jclass, jstring title, jstring text, jdouble seconds, jobject runnable) {
    director().post([heading = java::text(env, title), body = java::text(env, text), seconds,
                     report = std::make_shared<Report>(runnable)] {
        director().overlay().addChild(
            NoticePanel::create(heading, body, seconds, [report] { report->send(); }));
    });
}

void cover(JNIEnv* env, jclass, jstring title, jdouble seconds, jobject runnable) {
    const auto report = std::make_shared<Report>(runnable);
    director().post([text = java::text(env, title), seconds, report] {
        AdPanel::show(text, seconds, [report] { report->send(); });
    });
}

void ask(JNIEnv* env, jclass, jstring title, jstring text, jstring yesLabel, jobject yes, jobject no) {
    const QuestionPanel::Texts texts{java::text(env, title), java::text(env, text),
                                     java::text(env, yesLabel)};
    const auto answered = [ifYes = std::make_shared<Report>(yes), ifNo = std::make_shared<Report>(no)](
                              bool isYes) { (isYes ? ifYes : ifNo)->send(); };
    director().post([texts, answered] { QuestionPanel::show(texts, answered); });
}

void reported(JNIEnv* env, jclass, jstring fault) {
    if (fault) log::error("A callback of the phone failed: " + java::text(env, fault));
    --underWay;
}

jstring writableFolder(JNIEnv* env, jclass) { return java::newText(env, files::writableFolder()); }

template <class Function>
JNINativeMethod native(const char* name, const char* signature, Function* function) {
    return {const_cast<char*>(name), const_cast<char*>(signature), reinterpret_cast<void*>(function)};
}

/// Sets the user's locale, as the JVM is about to do. Java needs a UTF-8 locale, or it can't open files whose
/// paths are not ASCII.
void setUserLocale() {
    const bool isKnown = std::setlocale(LC_ALL, "") != nullptr;
    if (isKnown && std::string_view(nl_langinfo(CODESET)) == "UTF-8") return;
    setenv("LC_ALL", "C.UTF-8", 1);
    std::setlocale(LC_ALL, "");
}

/// Creates a JVM with a small heap, a fast start and few signal handlers.
JNIEnv* createMachine() {
    void* const library = dlopen(DOVRELIN_JVM, RTLD_NOW);
    auto* const create =
        library ? reinterpret_cast<decltype(&JNI_CreateJavaVM)>(dlsym(library, "JNI_CreateJavaVM")) : nullptr;

    constexpr const char* words[] = {
        ("-Djava.class.path=" DOVRELIN_JAVA_CLASSES ".jar"),
        "-Xrs",
        "-Xmx64m",
        "-Xss0",  // the default stack size; any other would also limit the main thread's stack
        "-XX:+UseSerialGC",
        "-XX:-UsePerfData",
        "-XX:TieredStopAtLevel=1",
        "-XX:CompileThresholdScaling=20",  // code that runs only at the start is not worth compiling
        ("-XX:SharedArchiveFile=" DOVRELIN_JAVA_CLASSES ".jsa"),
        "-Xlog:cds*=off",  // no warning when an outdated archive is ignored
        "-XX:+UnlockDiagnosticVMOptions",
        "-XX:ArchiveRelocationMode=0",  // loading the archive at another address would rewrite all of it
    };
    std::vector<JavaVMOption> options;
    for (const char* option : words) options.push_back({const_cast<char*>(option), nullptr});
    JavaVMInitArgs setup{JNI_VERSION_1_6, static_cast<jint>(options.size()), options.data(), JNI_FALSE};
    void* env = nullptr;
    return create && create(&machine, &env, &setup) == JNI_OK ? static_cast<JNIEnv*>(env) : nullptr;
}

/// Loads the library from the Java side too, so that the JVM can resolve its native methods.
bool loadGame(JNIEnv& env) {
    const jclass found = env.FindClass(phonePath);
    if (!found) return false;
    phoneClass = static_cast<jclass>(env.NewGlobalRef(found));
    runMethod = env.GetStaticMethodID(phoneClass, "run", "(Ljava/lang/Runnable;)V");
    const JNINativeMethod natives[] = {
        native("after", "(DLjava/lang/Runnable;)V", after),
        native("notice", "(Ljava/lang/String;Ljava/lang/String;DLjava/lang/Runnable;)V", notice),
        native("cover", "(Ljava/lang/String;DLjava/lang/Runnable;)V", cover),
        native("ask",
               "(Ljava/lang/String;Ljava/lang/String;Ljava/lang/String;Ljava/lang/Runnable;Ljava/lang/"
               "Runnable;)V",
               ask),
        native("reported", "(Ljava/lang/String;)V", reported),
        native("writableFolder", "()Ljava/lang/String;", writableFolder),
    };
    env.RegisterNatives(phoneClass, natives, std::size(natives));
    env.CallStaticVoidMethod(phoneClass, env.GetStaticMethodID(phoneClass, "load", "(Ljava/lang/String;)V"),
                             java::newText(&env, java::libraryFile()));
    return !env.ExceptionCheck();
}

/// Returns the port of the file server, or 0 if the JVM or the phone's services can't start.
int startAll(const Options& options) {
    JNIEnv* const env = createMachine();
    if (!env) return 0;
    int port = 0;
    if (loadGame(*env)) {
        for (const auto& [name, value] : options.settings) set(name, value);
        port = phone.ask<int>("start", options.data, DOVRELIN_STATICS, options.pack);
    } else {
        env->ExceptionDescribe();
    }
    machine->DetachCurrentThread();
    return port;
}

std::future<int> starting;

}  // namespace

void start(const Options& options) {
    // Called before SDL starts: its X11 driver changes the locale for a moment, then restores the old one.
    setUserLocale();
    starting = std::async(std::launch::async, startAll, options);
}

bool join() {
    const int port = starting.valid() ? starting.get() : 0;
    std::setlocale(LC_ALL, "C");  // in the user's locale, strtod and printf may expect a decimal comma
    void* env = nullptr;
    // Attached even after a failed start: some services may already run, and their callbacks need this
    // thread.
    if (machine && machine->AttachCurrentThread(&env, nullptr) == JNI_OK)
        frameLoop::addRequestSource([] { return underWay > 0; });
    if (port == 0) {
        log::warning("The Java side did not start: the game plays without the phone's services");
        return false;
    }
    hosts::statics = hosts::api = "http://127.0.0.1:" + std::to_string(port);
    return true;
}

void connectServices() { phone.call("connect"); }

void set(const std::string& name, const std::string& value) {
    phoneSettings::check(name, value);
    phone.call("set", name, value);
}

}  // namespace dov::virtualMachine
