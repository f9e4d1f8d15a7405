#pragma once

#include <map>
#include <string>
#include <variant>
#include <vector>

namespace dov {

/// A value of a property list or JSON file: flag, number, text, list or map.
struct Property {
    using List = std::vector<Property>;
    using Map = std::map<std::string, Property>;
    std::variant<std::monostate, bool, int, double, std::string, List, Map> value;

    /// Conversions never fail: a missing value or one of another type returns the fallback. Numbers and flags
    /// convert into each other; anything but 0 is true.
    double number(double fallback = 0) const;
    std::string text(const std::string& fallback = {}) const;
    bool flag(bool fallback = false) const;
    /// Returns an empty value if this is not a map or lacks the key.
    const Property& operator[](const std::string& key) const;
    const List& list() const;
    const Map& map() const;
    bool isMap() const { return std::holds_alternative<Map>(value); }
};

namespace propertyList {
/// Returns an empty value for anything that is not a property list; never throws.
Property parse(const std::string& xml);
std::string write(const Property& value);
}  // namespace propertyList

}  // namespace dov
