#include "engine/base/Log.h"

#include <cstdio>
#include <mutex>
#include <set>

namespace dov::log {
namespace {

std::mutex guard;
std::function<void(Level, const std::string&)> currentListener;
std::set<std::string> said;

}  // namespace

void write(Level level, const std::string& text) {
    static const char* const names[] = {"", "warning: ", "error: "};
    std::lock_guard lock(guard);
    std::fprintf(stderr, "%s%s\n", names[static_cast<int>(level)], text.c_str());
    if (currentListener) currentListener(level, text);
}

void errorOnce(const std::string& text) {
    {
        std::lock_guard lock(guard);
        if (!said.insert(text).second) return;
    }
    error(text);
}

void listen(std::function<void(Level, const std::string&)> listener) {
    std::lock_guard lock(guard);
    currentListener = std::move(listener);
    said.clear();
}

}  // namespace dov::log
