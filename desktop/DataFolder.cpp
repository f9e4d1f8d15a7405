/*
 * Chooses the folder of the save, creates it and, if it is a temporary one, deletes it in the
 * destructor.
 */
#include "desktop/DataFolder.h"

#include <cstdlib>

namespace dov {
namespace {

namespace fs = std::filesystem;

fs::path fromEnvironment(const char* name) {
    const char* const value = std::getenv(name);
    return value ? value : "";
}

fs::path ownFolder() {
    const fs::path data = fromEnvironment("XDG_DATA_HOME");
    // The user's data folder counts only if it is absolute; an unset variable gives an empty path,
    // which isn't.
    return (data.is_absolute() ? data : fromEnvironment("HOME") / ".local/share") / "dovrelin";
}

fs::path freshFolder() {
    std::string name = (fs::temp_directory_path() / "dovrelin-XXXXXX").string();
    // mkdtemp replaces the X's inside name itself, so name is the real path afterwards.
    if (!mkdtemp(name.data()))
        throw fs::filesystem_error("can't create a folder", name,
                                   std::error_code(errno, std::generic_category()));
    return name;
}

}  // namespace

DataFolder::DataFolder(const std::string& named, bool isTrial) : isTemporary(named.empty() && isTrial) {
    folder = isTemporary ? freshFolder() : fs::absolute(named.empty() ? ownFolder() : fs::path(named));
    fs::create_directories(folder);
}

fs::path DataFolder::sharedCloud() { return ownFolder().concat("-cloud"); }

DataFolder::~DataFolder() {
    // With an error code, remove_all reports a failure without throwing out of the destructor.
    std::error_code ignored;
    if (isTemporary) fs::remove_all(folder, ignored);
}

}  // namespace dov
