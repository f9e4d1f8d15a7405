#pragma once

#include <functional>
#include <string>

namespace dov::log {

enum class Level { info, warning, error };

/// Writes one line to stderr. A warning is a problem that the game can live with. An error must be fixed: any
/// logged error fails a script, the robot, and a test that does not expect it.
void write(Level level, const std::string& text);
inline void info(const std::string& text) { write(Level::info, text); }
inline void warning(const std::string& text) { write(Level::warning, text); }
inline void error(const std::string& text) { write(Level::error, text); }

/// For errors that would repeat every frame: each text is logged once.
void errorOnce(const std::string& text);

/// Receives every logged line for as long as this object exists, on the thread that logs. Creating a listener
/// also makes `errorOnce` forget which texts it has logged.
class Listener {
  public:
    using Callback = std::function<void(Level, const std::string&)>;

    explicit Listener(Callback callback);
    ~Listener();
    Listener(const Listener&) = delete;
    Listener& operator=(const Listener&) = delete;

  private:
    friend void write(Level, const std::string&);
    const Callback callback;
};

}  // namespace dov::log
