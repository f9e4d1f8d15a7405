#include "engine/io/Json.h"

#include <picojson.h>

#include <cmath>

namespace dov::json {
namespace {

Property convert(const picojson::value& value) {
    if (value.is<bool>()) return {value.get<bool>()};
    if (value.is<double>()) return {value.get<double>()};
    if (value.is<std::string>()) return {value.get<std::string>()};
    if (value.is<picojson::array>()) {
        Property::List list;
        for (const picojson::value& each : value.get<picojson::array>()) list.push_back(convert(each));
        return {std::move(list)};
    }
    if (value.is<picojson::object>()) {
        Property::Map map;
        for (const auto& [key, each] : value.get<picojson::object>()) map[key] = convert(each);
        return {std::move(map)};
    }
    return {};
}

/// Converts each kind of Property value into JSON.
struct ToJson {
    picojson::value operator()(std::monostate) const { return {}; }
    picojson::value operator()(bool flag) const { return picojson::value(flag); }
    picojson::value operator()(int number) const { return picojson::value(static_cast<double>(number)); }
    picojson::value operator()(double number) const {
        return std::isfinite(number) ? picojson::value(number) : picojson::value();
    }
    picojson::value operator()(const std::string& text) const { return picojson::value(text); }
    picojson::value operator()(const Property::List& list) const {
        picojson::array array;
        for (const Property& each : list) array.push_back(std::visit(*this, each.value));
        return picojson::value(std::move(array));
    }
    picojson::value operator()(const Property::Map& map) const {
        picojson::object object;
        for (const auto& [key, each] : map) object[key] = std::visit(*this, each.value);
        return picojson::value(std::move(object));
    }
};

}  // namespace

Property parse(const std::string& text) {
    picojson::value value;
    try {
        if (!picojson::parse(value, text).empty()) return {};
    } catch (const std::overflow_error&) {  // a number beyond all bounds
        return {};
    }
    return convert(value);
}

std::string write(const Property& value) { return std::visit(ToJson(), value.value).serialize(); }

std::string writeTexts(const std::vector<std::pair<std::string, std::string>>& members) {
    std::string object = "{";
    for (const auto& [name, text] : members) {
        if (object.size() > 1) object += ',';
        object += write({name}) + ':' + write({text});
    }
    return object + '}';
}

}  // namespace dov::json
