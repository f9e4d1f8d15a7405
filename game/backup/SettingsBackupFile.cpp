/*
 * Turns a map of settings into property list text and back. Writing stores each value with the
 * type its variant holds. Reading goes through the caller's list, so unlisted entries are ignored,
 * and a listed entry that is missing or has another type is dropped without failing the rest.
 */
#include "game/backup/SettingsBackupFile.h"

#include "engine/io/PropertyList.h"

namespace dov::settingsBackupFile {
namespace {

// Nothing is converted: an entry parsed as an int is not accepted for a key listed as a real.
template <class T>
std::optional<Settings::Value> only(const Property& entry) {
    const T* const value = std::get_if<T>(&entry.value);
    return value ? std::optional<Settings::Value>(*value) : std::nullopt;
}

std::optional<Settings::Value> valueOf(const Property& entry, Type type) {
    switch (type) {
        case Type::integer:
            return only<int>(entry);
        case Type::boolean:
            return only<bool>(entry);
        case Type::singleReal:
        case Type::doubleReal:
            return only<double>(entry);
        case Type::text:
            return only<std::string>(entry);
    }
    return std::nullopt;
}

}  // namespace

std::string write(const Values& values) {
    Property::Map entries;
    for (const auto& entry : values)
        std::visit([&](const auto& value) { entries[entry.first].value = value; }, entry.second);
    return propertyList::write({std::move(entries)});
}

std::optional<Values> read(const std::string& file, const Keys& listed) {
    const Property entries = propertyList::parse(file);
    // An empty map still counts as a file and gives an empty result, not null.
    if (!entries.isMap()) return std::nullopt;
    Values values;
    for (const auto& [key, type] : listed)
        if (const auto value = valueOf(entries[key], type)) values[key] = *value;
    return values;
}

}  // namespace dov::settingsBackupFile
