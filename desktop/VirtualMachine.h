#pragma once

#include <map>
#include <string>

/// The Java virtual machine inside this process, with the classes that stand in for the phone: analytics,
/// ads, notifications, sharing, and the game's hosts as a server on the loopback address.
namespace dov::virtualMachine {

/// Values by name, as phone-settings.txt lists them.
using Settings = std::map<std::string, std::string>;

struct Options {
    std::string data;  // a folder for what leaves the game: the log, posts, pictures
    std::string pack;  // the asset pack, whose pictures the server has, too
    Settings settings;
};

/// Starts the JVM on a thread of its own, because that takes as long as opening a window. Once in a process,
/// which has the user's locale until `join`.
void start(const Options& options);
/// Waits for the JVM, on the main thread, before the game begins. Returns false and logs a warning if the
/// Java side could not start; the game plays on.
bool join();
/// Connects the phone's services once more, to a game that was started again in this process.
void connectServices();
/// Changes a setting of the running JVM. Throws a std::runtime_error unless it is one of phone-settings.txt.
void set(const std::string& name, const std::string& value);

}  // namespace dov::virtualMachine
