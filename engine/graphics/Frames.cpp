/*
 * Cuts the pictures of sprite sheets out of their textures and finds them by frame name. `add` and
 * `remove` count the users of each sheet: the first `add` reads the property list and the last
 * `remove` drops its names. Each sheet remembers the names it added, so that removal needn't read
 * the file again.
 */
#include "engine/graphics/Frames.h"

#include <map>
#include <unordered_map>

#include "engine/base/Log.h"
#include "engine/graphics/Pictures.h"
#include "engine/io/Files.h"
#include "engine/io/PropertyList.h"

namespace dov::frames {
namespace {

struct Sheet {
    int users = 0;
    std::vector<std::string> names;
};

std::unordered_map<std::string, ref<Picture>> byName;
std::map<std::string, Sheet> sheets;

}  // namespace

bool add(const std::string& plist) {
    Sheet& sheet = sheets[plist];
    // Counted before loading; a failed load erases the entry and its count, so the next `add`
    // tries again.
    if (sheet.users++ > 0) return true;
    const Property root = propertyList::parse(files::read(plist));
    const size_t folder = plist.find_last_of('/');
    // The picture is looked up next to its list: "a/b.plist" gives "a/".
    const std::string beside = folder == std::string::npos ? "" : plist.substr(0, folder + 1);
    const ref<Picture> whole = root.map().empty() ? nullptr : pictures::get(beside + root["picture"].text());
    if (!whole) {
        log::errorOnce("Missing or invalid sprite sheet: " + plist);
        sheets.erase(plist);
        return false;
    }
    const auto cut = [&](const Property& frame) {
        const auto side = [&](const char* key) { return static_cast<float>(frame[key].number()); };
        return whole->cut({side("x"), side("y"), side("width"), side("height")});
    };
    for (const auto& [name, frame] : root["frames"].map()) {
        // A name that already exists now stands for the new picture.
        byName[name] = cut(frame);
        sheet.names.push_back(name);
    }
    return true;
}

void remove(const std::string& plist) {
    const auto found = sheets.find(plist);
    // Unknown sheets are ignored, and the count drops only for a sheet that was found.
    if (found == sheets.end() || --found->second.users > 0) return;
    for (const std::string& name : found->second.names) byName.erase(name);
    sheets.erase(found);
}

ref<Picture> get(const std::string& name) {
    const auto found = byName.find(name);
    return found == byName.end() ? nullptr : found->second;
}

void clear() {
    byName.clear();
    sheets.clear();
}

}  // namespace dov::frames
