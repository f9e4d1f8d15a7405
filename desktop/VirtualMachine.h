#pragma once

#include <map>
#include <string>

/// The JVM inside this process. Its classes simulate the phone: analytics, ads, notifications, sharing, and a
/// local web server that stands for the game's hosts.
namespace dov::virtualMachine {

/// The phone's settings by name (see phone-settings.txt).
using Settings = std::map<std::string, std::string>;

struct Options {
    std::string data;  // folder for the phone's files: log, posts, pictures
    std::string pack;  // the asset pack, whose pictures the server also provides
    Settings settings;
};

/// Starts the JVM on its own thread, while the window opens. Call it only once per process. The process has
/// the user's locale until `join`.
void start(const Options& options);
/// Waits for the JVM, on the main thread, before the game begins. If the Java side could not start, logs a
/// warning and returns false; the game then runs without it.
bool join();
/// Reconnects the phone's services after the game was reset in this process.
void connectServices();
/// Changes a setting of the simulated phone. Throws a std::runtime_error for an unknown name or an invalid
/// value.
void set(const std::string& name, const std::string& value);

}  // namespace dov::virtualMachine
