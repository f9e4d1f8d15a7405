/*
 * Sets where files are searched, which font edit boxes use and which table column holds a text.
 */
#include "game/app/LangManager.h"

#include "engine/app/Application.h"
#include "engine/io/Files.h"

namespace dov {

void LangManager::setupSearchPath() {
    files::setSearchPaths({files::writableFolder(), "json", "ja_resource"});
}

const char* LangManager::getFontNameForEditbox() {
    return platform() == Platform::android ? getFontNameForBackupId() : "SourceHanCodeJP-Bold";
}

// With the key "title", language 1 gives "title_zh", while Japanese (9) and other unlisted
// languages give "title" unchanged.
std::string LangManager::getLocalizedKey(const std::string& key, int language) {
    switch (language) {
        case 1:
            return key + "_zh";
        case 8:
            return key + "_ko";
        case 20:
            return key + "_zh_cn";
        default:
            return key;
    }
}

}  // namespace dov
