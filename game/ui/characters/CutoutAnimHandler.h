#pragma once

#include <string>

#include "game/ui/characters/CutoutAnimDefMgr.h"

namespace dov {

/// How a piece is drawn at one moment.
struct CutoutAnimObjDrawInfo {
    CutoutAnimTransform place;
    Color color;
};

/// The playback position in an animation: the section and the frame, which may lie between two.
///
/// A section has ended as soon as its last frame is reached. From then on it stays at that frame and reports
/// its end again with every frame that would follow: figures count on it.
class CutoutAnimHandler {
  public:
    CutoutAnimHandler() = default;
    explicit CutoutAnimHandler(ref<CutoutAnimMainDef> played) : def(std::move(played)) {}

    const CutoutAnimMainDef* definition() const { return def.get(); }
    /// Nothing is shown until a section plays that the animation has.
    bool isValid() const { return section != nullptr; }
    bool PlayBySection(const std::string& name);
    bool HasSection(const std::string& name) const { return def && def->file().section(name); }
    const std::string& GetCurSectionName() const;

    /// Moves on; true when that reached the section's end.
    bool IncAnimFrameNum(double seconds);
    int frame() const;
    /// For a piece of the current frame, on its way to the next.
    CutoutAnimObjDrawInfo drawInfo(const CutoutAnimObject& piece) const;
    /// How much of the section is over, from 0 to 1.
    float progress() const;

  private:
    /// How far it is on the way to the next frame, from 0 to 1.
    float betweenFrames() const;

    ref<CutoutAnimMainDef> def;
    const CutoutAnimLabel* section = nullptr;
    double current = 0;
};

}  // namespace dov
