/*
 * Keeps settings as typed values in memory and stores them as one property list in the writable
 * folder. `load` replaces all values with those of the file, setters only change memory and set
 * `changed`, and `flush` writes the file if that is set. The writable folder must therefore be set
 * before loading. A file that can't be read or understood is renamed rather than overwritten.
 */
#include "engine/io/Settings.h"

#include <unistd.h>

#include <algorithm>
#include <limits>

#include "engine/base/Log.h"
#include "engine/io/Files.h"
#include "engine/io/PropertyList.h"

namespace dov {
namespace {

std::string path() { return files::writableFolder() + "settings.xml"; }

std::string asidePath() { return path() + ".broken"; }

// Tells a file without read permission from a damaged one, since `files::read` returns an empty
// text for it.
bool isForbidden() { return files::exists(path()) && access(path().c_str(), R_OK) != 0; }

double toDouble(const Settings::Value& value, double fallback) {
    return std::visit(
        [&](const auto& v) -> double {
            // Decided at compile time for each type: flags and numbers convert, a text gives the
            // fallback.
            if constexpr (std::is_convertible_v<decltype(v), double>) {
                return static_cast<double>(v);
            } else {
                return fallback;
            }
        },
        value);
}

}  // namespace

Settings& Settings::get() {
    static Settings instance;
    return instance;
}

bool Settings::getBool(const std::string& key, bool fallback) const {
    return getDouble(key, fallback ? 1 : 0) != 0;
}

int Settings::getInt(const std::string& key, int fallback) const {
    const double number = getDouble(key, fallback);
    using Limits = std::numeric_limits<int>;
    // Written with a negation so that NaN comes in here too, as every comparison with it is false.
    if (!(number >= Limits::min())) return number < 0 ? Limits::min() : fallback;  // the fallback is for NaN
    // Converting a double outside the range of int is undefined, so 1e12 gives the largest int.
    // Fractions are cut off: 3.9 gives 3.
    return number >= Limits::max() ? Limits::max() : static_cast<int>(number);
}

double Settings::getDouble(const std::string& key, double fallback) const {
    const auto found = values.find(key);
    return found == values.end() ? fallback : toDouble(found->second, fallback);
}

std::string Settings::getText(const std::string& key, const std::string& fallback) const {
    const auto found = values.find(key);
    const auto* text = found == values.end() ? nullptr : std::get_if<std::string>(&found->second);
    return text ? *text : fallback;
}

bool Settings::has(const std::string& key) const { return values.contains(key); }

void Settings::set(const std::string& key, Value value) {
    const auto [place, isNew] = values.try_emplace(key);
    // `isNew` matters because a new entry starts with a default value, which may equal the given
    // one; the key must still be saved.
    if (!isNew && place->second == value) return;
    place->second = std::move(value);
    changed = true;
}

void Settings::remove(const std::string& key) {
    if (values.erase(key) > 0) changed = true;
}

void Settings::removeAll() {
    values.clear();
    changed = true;
}

bool Settings::flush() {
    if (!changed) return true;
    Property::Map map;
    for (const auto& [key, value] : values)
        std::visit([&, &name = key](const auto& v) { map[name].value = v; }, value);
    if (isForbidden()) files::rename(path(), asidePath());  // keeps a file that could not be read
    if (!files::write(path(), propertyList::write({std::move(map)}))) {
        log::errorOnce("The settings could not be written to " + path());
        return false;
    }
    // Cleared only after a successful write, so the next call tries again after a failure.
    changed = false;
    return true;
}

void Settings::load() {
    // Changes that were not flushed are lost here.
    values.clear();
    changed = false;
    if (!files::exists(path())) return;
    if (isForbidden()) return log::error("No permission to read " + path());
    const Property file = propertyList::parse(files::read(path()));
    if (!file.isMap()) {
        // Moves the damaged file away, so that the next `flush` doesn't replace it.
        files::rename(path(), asidePath());
        log::error("The settings are damaged and have been reset; the old file is " + asidePath());
        return;
    }
    for (const auto& [key, property] : file.map()) {
        std::visit(
            [&, &name = key](const auto& v) {
                // Skips what a setting can't hold. The check is at compile time, as the visitor
                // must compile for every type of a property.
                if constexpr (std::is_constructible_v<Value, decltype(v)>) values[name] = v;
            },
            property.value);
    }
}

}  // namespace dov
