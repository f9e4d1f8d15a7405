/*
 * Writes messages to the error stream under a lock, so that those from several threads don't mix.
 */
#include "tools/assetc/core/Report.h"

#include <iostream>

namespace dov {

void Report::error(const Place& place, const std::string& message) {
    print(place, "error", message);
    // Taken only after `print` has released it: the mutex isn't recursive, so `error` must not
    // hold it during that call.
    std::lock_guard lock(mutex);
    errors++;
}

void Report::missing(const Place& place, const std::string& message) {
    if (strict) return error(place, message);
    print(place, "warning", message);
}

void Report::print(const Place& place, const char* kind, const std::string& message) {
    std::lock_guard lock(mutex);
    std::cerr << place.file;
    if (place.line > 0) std::cerr << ':' << place.line;
    std::cerr << ": " << kind << ": " << message << '\n';
}

}  // namespace dov
