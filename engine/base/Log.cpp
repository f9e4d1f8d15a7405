/*
 * Sends each line to stderr and then to the registered listeners, with one mutex guarding the
 * output, the listener list and the set of texts already logged once.
 */
#include "engine/base/Log.h"

#include <cstdio>
#include <mutex>
#include <set>
#include <vector>

namespace dov::log {
namespace {

std::mutex guard;
std::vector<const Listener*> listeners;
std::set<std::string> loggedOnce;

}  // namespace

void write(Level level, const std::string& text) {
    static const char* const names[] = {"", "warning: ", "error: "};
    std::lock_guard lock(guard);
    std::fprintf(stderr, "%s%s\n", names[static_cast<int>(level)], text.c_str());
    // Runs with guard held, which isn't recursive: a callback must not log, nor create or destroy
    // a listener.
    for (const Listener* listener : listeners) listener->callback(level, text);
}

void errorOnce(const std::string& text) {
    {
        // This lock must end before error is called, because write takes the same mutex.
        std::lock_guard lock(guard);
        if (!loggedOnce.insert(text).second) return;
    }
    error(text);
}

Listener::Listener(Callback onLine) : callback(std::move(onLine)) {
    std::lock_guard lock(guard);
    listeners.push_back(this);
    loggedOnce.clear();
}

Listener::~Listener() {
    std::lock_guard lock(guard);
    std::erase(listeners, this);
}

}  // namespace dov::log
