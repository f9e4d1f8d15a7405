#pragma once

#include <map>
#include <string>
#include <vector>

#include "engine/base/Instance.h"
#include "engine/event/Event.h"
#include "engine/graphics/Texture.h"
#include "game/ui/characters/SamFile.h"

namespace dov {

/// The picture of a piece: a texture, or a part of a sheet.
using CutoutAnimSprite = Picture;

/// An animation ready to be played: its file and its pictures. Nodes that play the file share it.
class CutoutAnimMainDef : public Made<CutoutAnimMainDef, Ref> {
  public:
    bool init(const std::string& path);

    const SamFile& file() const { return sam; }
    const std::string& path() const { return name; }
    /// Empty where the picture is missing; the animation then plays without it.
    const ref<CutoutAnimSprite>& picture(int image) const { return pictures[image]; }

  protected:
    ~CutoutAnimMainDef() override;

  private:
    SamFile sam;
    std::string name;
    std::string sheet;
    std::vector<ref<CutoutAnimSprite>> pictures;
};

/// Loads the pictures that animations name. The engine caches them.
class CutoutAnimSpriteMgr {
  public:
    /// Returns a frame of a loaded sheet, or else loads the file.
    static ref<CutoutAnimSprite> LoadCutoutAnimSprite(const std::string& path);
};

/// Caches animations. Releases unused ones when textures exceed their budget.
class CutoutAnimDefMgr : public Instance<CutoutAnimDefMgr> {
  public:
    /// Null when the file is missing or malformed.
    ref<CutoutAnimMainDef> LoadAnimFile(const std::string& path);
    /// Removes the file from the cache. Nodes that are playing it keep it.
    void UnloadAnimFile(const std::string& path) { definitions.erase(path); }

  private:
    friend class Instance<CutoutAnimDefMgr>;
    void initData();

    std::map<std::string, ref<CutoutAnimMainDef>> definitions;
    Listeners listeners;
};

}  // namespace dov
