/*
 * Turns the path of an animation into a definition that nodes share. A request looks in the cache
 * first; on a miss the file is parsed, its sheet is added and a picture is found for each image.
 * The cache itself holds one reference, so a count of 1 marks a definition that nothing else uses,
 * and those go when pictures exceed their budget. A failed load isn't cached, so the next request
 * tries again.
 */
#include "game/ui/characters/CutoutAnimDefMgr.h"

#include "engine/app/Application.h"
#include "engine/base/Format.h"
#include "engine/base/Log.h"
#include "engine/graphics/Frames.h"
#include "engine/graphics/Pictures.h"
#include "engine/io/Files.h"

namespace dov {
namespace {

/// The index of the file name in a path.
size_t nameStart(const std::string& path) {
    const size_t slash = path.find_last_of("/\\");
    return slash == std::string::npos ? 0 : slash + 1;
}

}  // namespace

bool CutoutAnimMainDef::init(const std::string& path) {
    name = path;
    // This text stays when no bytes were read, since sam.read is then skipped.
    std::string fault = "it is missing";
    const std::string bytes = files::read(path);
    if (bytes.empty() || !sam.read(bytes, fault)) {
        log::errorOnce("Can't play " + path + ": " + fault);
        showSystemMessage(format("Can't load the CutoutAnim %s.", path), "Error");
        return false;
    }
    const std::string plist = path.substr(0, path.find_last_of('.')) + ".plist";
    // The sheet must be added before the pictures are looked up, because LoadCutoutAnimSprite
    // searches the loaded frames first.
    if (files::exists(plist) && frames::add(plist)) sheet = plist;
    const std::string folder = path.substr(0, nameStart(path));
    // A missing picture is stored as null, so that the indices still match sam.images.
    for (const CutoutAnimImage& image : sam.images)
        pictures.push_back(CutoutAnimSpriteMgr::LoadCutoutAnimSprite(folder + image.name));
    return true;
}

CutoutAnimMainDef::~CutoutAnimMainDef() {
    if (!sheet.empty()) frames::remove(sheet);
}

void CutoutAnimDefMgr::initData() {
    listeners.on(pictures::overBudget, [this] {
        std::erase_if(definitions, [](const auto& entry) { return entry.second->referenceCount() == 1; });
    });
}

ref<CutoutAnimMainDef> CutoutAnimDefMgr::LoadAnimFile(const std::string& path) {
    const auto found = definitions.find(path);
    if (found != definitions.end()) return found->second;
    ref<CutoutAnimMainDef> loaded = CutoutAnimMainDef::create(path);
    if (loaded) definitions[path] = loaded;
    return loaded;
}

ref<CutoutAnimSprite> CutoutAnimSpriteMgr::LoadCutoutAnimSprite(const std::string& path) {
    const std::string name = path.substr(nameStart(path));
    const std::string ending = name.find('.') == std::string::npos ? ".png" : "";
    if (ref<CutoutAnimSprite> frame = frames::get(name + ending)) return frame;
    ref<CutoutAnimSprite> picture = pictures::get(path + ending);
    if (!picture) showSystemMessage(format("%s is missing.", name), "Error");
    return picture;
}

}  // namespace dov
