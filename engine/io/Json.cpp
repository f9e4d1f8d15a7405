/*
 * Converts between JSON text and `Property`, with picojson's own values as the step in between.
 * `parse` lets picojson build its tree under a depth limit and then copies it with `convert`;
 * `write` goes the other way with the visitor `ToJson`. The depth limit protects both the parser
 * and the recursion in `convert`.
 */
#include "engine/io/Json.h"

#include <picojson.h>

#include <cmath>

namespace dov::json {
namespace {

/// Also limits the nesting of objects: picojson limits only arrays, and deep objects would overflow the
/// stack.
class ParseContext : public picojson::default_parse_context {
  public:
    using default_parse_context::default_parse_context;

    bool parse_object_start() {
        if (!default_parse_context::parse_object_start()) return false;
        // Each object uses up one level, and `parseItem` hands the remaining number to the
        // members.
        --depths_;
        return true;
    }
    // This and the next method hide those of the base class, which would go on with a plain
    // context that doesn't count objects.
    template <class Input>
    bool parse_array_item(Input& in, size_t) {
        // The reference stays valid while the item is parsed, as the array grows again only after
        // that.
        return parseItem(in, out_->get<picojson::array>().emplace_back());
    }
    template <class Input>
    bool parse_object_item(Input& in, const std::string& key) {
        return parseItem(in, out_->get<picojson::object>()[key]);
    }

  private:
    template <class Input>
    bool parseItem(Input& in, picojson::value& item) {
        ParseContext context(&item, depths_);
        return picojson::_parse(context, in);
    }
};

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
    // JSON's null matches none of the types above and becomes the empty value.
    return {};
}

// Called by `std::visit` with whatever the property holds; lists and maps visit their items with
// the same object.
struct ToJson {
    picojson::value operator()(std::monostate) const { return {}; }
    picojson::value operator()(bool flag) const { return picojson::value(flag); }
    picojson::value operator()(int number) const { return picojson::value(static_cast<double>(number)); }
    picojson::value operator()(double number) const {
        // picojson throws for infinity and NaN, so they become null.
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
    ParseContext context(&value);
    std::string error;
    try {
        picojson::_parse(context, text.begin(), text.end(), &error);
    } catch (const std::overflow_error&) {  // a number out of range
        return {};
    }
    return error.empty() ? convert(value) : Property();
}

std::string write(const Property& value) { return std::visit(ToJson(), value.value).serialize(); }

// Builds the object by hand because a map would sort the names: "b" given before "a" stays first.
// `write` does the quoting and escaping of each string.
std::string writeTexts(const std::vector<std::pair<std::string, std::string>>& members) {
    std::string object = "{";
    for (const auto& [name, text] : members) {
        // More than the opening brace means that a member came before.
        if (object.size() > 1) object += ',';
        object += write({name}) + ':' + write({text});
    }
    return object + '}';
}

}  // namespace dov::json
