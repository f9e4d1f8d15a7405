#pragma once

#include <mutex>
#include <string>

#include "engine/base/Log.h"

namespace dov {

/// Keeps the first error that the game logs, on any thread.
class ErrorWatch {
  public:
    /// Empty while no error was logged.
    std::string first() const {
        const std::lock_guard lock(guard);
        return text;
    }

  private:
    mutable std::mutex guard;
    std::string text;
    log::Listener listener{[this](log::Level level, const std::string& line) {
        const std::lock_guard lock(guard);
        if (level == log::Level::error && text.empty()) text = line;
    }};
};

}  // namespace dov
