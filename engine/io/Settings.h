#pragma once

#include <map>
#include <string>
#include <variant>

namespace dov {

/// Flags and settings outside the save: typed values by key, stored as a readable file in the writable
/// folder. Changes are visible at once; `flush` writes them, and the frame loop calls it every second.
class Settings {
  public:
    using Value = std::variant<bool, int, double, std::string>;

    static Settings& get();

    /// A number reads as a flag, too: anything but 0 is true.
    bool getBool(const std::string& key, bool fallback = false) const;
    int getInt(const std::string& key, int fallback = 0) const;
    double getDouble(const std::string& key, double fallback = 0) const;
    std::string getText(const std::string& key, const std::string& fallback = {}) const;
    bool has(const std::string& key) const;
    void set(const std::string& key, Value value);
    void remove(const std::string& key);
    void removeAll();
    /// False when the file could not be written; the values stay in memory.
    bool flush();
    /// Reads the file from the current writable folder.
    void load();
    const std::map<std::string, Value>& all() const { return values; }

  private:
    std::map<std::string, Value> values;
    bool changed = false;
};

inline Settings& settings() { return Settings::get(); }

}  // namespace dov
