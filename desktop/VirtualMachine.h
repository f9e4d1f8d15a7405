#pragma once

#include <map>
#include <string>

/// The JVM inside this process, with the classes that simulate the phone: analytics, ads, notifications,
/// sharing, and the game's hosts as a server on the loopback address.
namespace dov::virtualMachine {

/// Values by name, as phone-settings.txt lists them.
using Settings = std::map<std::string, std::string>;

struct Options {
    std::string data;  // folder for the phone's files: log, posts, pictures
    std::string pack;  // the asset pack, whose pictures the server also provides
    Settings settings;
};

/// Starts the JVM on its own thread, while the window opens. Call it only once per process. The process has
/// the user's locale until `join`.
void start(const Options& options);
/// Waits for the JVM, on the main thread, before the game begins. Returns false and logs a warning if the
/// Java side could not start; the game plays on.
bool join();
/// Reconnects the phone's services after the game was restarted in this process.
void connectServices();
/// Changes a setting of the simulated phone. Throws a std::runtime_error unless it is one of
/// phone-settings.txt.
void set(const std::string& name, const std::string& value);

}  // namespace dov::virtualMachine
