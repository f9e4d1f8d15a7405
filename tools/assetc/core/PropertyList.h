#pragma once

#include <string>

namespace dov {

/// Writes a property list, the XML form in which the engine reads frame sheets and particle effects.
class PropertyList {
  public:
    void open(const std::string& key);
    void close() { body += "</dict>"; }
    void text(const std::string& key, const std::string& value) { put(key, "string", value); }
    void number(const std::string& key, double value);
    void flag(const std::string& key, bool value);
    std::string written() const;

  private:
    void put(const std::string& key, const std::string& type, const std::string& value);

    std::string body;
};

}  // namespace dov
