#pragma once

#include <map>
#include <string>
#include <variant>
#include <vector>

namespace dov {

/// A value of a property-list file: flag, number, text, list or named values.
struct Property {
    using List = std::vector<Property>;
    using Map = std::map<std::string, Property>;
    std::variant<std::monostate, bool, int, double, std::string, List, Map> value;

    /// Conversions that never fail: a missing or other kind of value gives the fallback. Numbers and flags
    /// stand for each other; anything but 0 is true.
    double number(double fallback = 0) const;
    std::string text(const std::string& fallback = {}) const;
    bool flag(bool fallback = false) const;
    /// An empty value when this is no map or lacks the key.
    const Property& operator[](const std::string& key) const;
    const List& list() const;
    const Map& map() const;
    bool isMap() const { return std::holds_alternative<Map>(value); }
};

namespace propertyList {
/// Returns an empty value for anything that is not a property list; never throws, whatever the bytes are.
Property parse(const std::string& xml);
std::string write(const Property& value);
}  // namespace propertyList

}  // namespace dov
