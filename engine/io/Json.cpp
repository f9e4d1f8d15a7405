#include "engine/io/Json.h"

#include <picojson.h>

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

}  // namespace dov::json
