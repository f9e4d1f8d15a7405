#pragma once

#include <map>
#include <string>

/// The Java virtual machine inside this process, with the classes that stand in for the phone: analytics,
/// ads, notifications, sharing, and the game's hosts as a server on the loopback address.
namespace dov::virtualMachine {

/// What the Java classes look up, by name; their sources say what they know. A report's name gives the game
/// seconds until it is sent, or "never":
///
///     {"online", "no"}, {"ads", "off"}, {"video", "closed"}, {"didLoadAd", "7"}, {"shareCallback", "never"}
using Settings = std::map<std::string, std::string>;

struct Options {
    std::string data;  // a folder for what leaves the game: the log, posts, pictures
    std::string pack;  // the asset pack, whose pictures the server has, too
    Settings settings;
};

/// Once in a process. It returns at once and leaves the work to a thread of its own, because that takes as
/// long as opening a window.
void start(const Options& options);
/// Waits for the machine; the main thread asks before the game begins. Without one (false, and a line in the
/// log) the game plays on.
bool join();
/// False for a name that stands in none of the Java classes, such as a misspelt one.
bool mayKnow(const std::string& name);
/// Changes a setting of the running machine.
void set(const std::string& name, const std::string& value);

}  // namespace dov::virtualMachine
