#pragma once

#include <map>
#include <string>
#include <vector>

#include "engine/base/Instance.h"
#include "engine/graphics/Texture.h"
#include "game/ui/characters/SamFile.h"

namespace dov {

/// The picture of a piece: a texture, or a part of a sheet.
using CutoutAnimSprite = Picture;

/// An animation ready to be played: its file and its pictures. All nodes that play the file share it.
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

/// Finds the pictures that animations name. The engine's caches keep them.
class CutoutAnimSpriteMgr {
  public:
    /// A frame of a loaded sheet, or else a file of its own.
    static ref<CutoutAnimSprite> LoadCutoutAnimSprite(const std::string& path);
};

/// Keeps every animation from its first use on, so that a file is read once. When the pictures outgrow their
/// budget, those that nobody plays go.
class CutoutAnimDefMgr : public Instance<CutoutAnimDefMgr> {
  public:
    /// Nothing when the file is missing or malformed.
    ref<CutoutAnimMainDef> LoadAnimFile(const std::string& path);
    /// Drops it from the cache; nodes that are playing it keep it.
    void UnloadAnimFile(const std::string& path) { definitions.erase(path); }

  private:
    friend class Instance<CutoutAnimDefMgr>;
    void initData();

    std::map<std::string, ref<CutoutAnimMainDef>> definitions;
    Listeners listeners;
};

}  // namespace dov
