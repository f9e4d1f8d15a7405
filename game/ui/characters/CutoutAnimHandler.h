#pragma once

#include <string>

#include "game/ui/characters/CutoutAnimDefMgr.h"

namespace dov {

struct CutoutAnimObjDrawInfo {
    CutoutAnimTransform place;
    Color color;
};

/// The playback position in an animation: the section and the frame, which may lie between two.
///
/// A section ends when its last frame is reached. It reports its end again for every further frame, which
/// characters rely on.
class CutoutAnimHandler {
  public:
    CutoutAnimHandler() = default;
    explicit CutoutAnimHandler(ref<CutoutAnimMainDef> played) : def(std::move(played)) {}

    const CutoutAnimMainDef* definition() const { return def.get(); }
    /// False, and nothing is drawn, if no section was started or the last one doesn't exist.
    bool isValid() const { return section != nullptr; }
    bool PlayBySection(const std::string& name);
    bool HasSection(const std::string& name) const { return def && def->file().section(name); }
    const std::string& GetCurSectionName() const;

    /// Advances the playback; true when that reached the section's end.
    bool IncAnimFrameNum(double seconds);
    int frame() const;
    /// Interpolates a piece between the current frame and the next.
    CutoutAnimObjDrawInfo drawInfo(const CutoutAnimObject& piece) const;
    /// How much of the section is over: 0 at its first frame, 1 at its last.
    float progress() const;

  private:
    /// How far the playback is between the current frame and the next, from 0 to 1.
    float betweenFrames() const;

    ref<CutoutAnimMainDef> def;
    const CutoutAnimLabel* section = nullptr;
    double current = 0;
};

}  // namespace dov
