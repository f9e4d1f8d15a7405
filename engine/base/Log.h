#pragma once

#include <functional>
#include <string>

namespace dov::log {

enum class Level { info, warning, error };

/// Writes one line. Warnings are things a player never notices; errors are faults that somebody must mend,
/// and tests fail when one was logged that they did not expect.
void write(Level level, const std::string& text);
inline void info(const std::string& text) { write(Level::info, text); }
inline void warning(const std::string& text) { write(Level::warning, text); }
inline void error(const std::string& text) { write(Level::error, text); }

/// Errors and warnings that repeat every frame are logged once for each text.
void errorOnce(const std::string& text);

/// Where lines go besides stderr (tests listen here). An empty function removes the listener.
void listen(std::function<void(Level, const std::string&)> listener);

}  // namespace dov::log
