/*
 * Keeps a playback position as a fractional frame number and derives everything else from it.
 * PlayBySection must find a section before the position can advance. The whole part of the
 * position selects the frame to draw, and the fraction blends each piece with its successor in the
 * next frame.
 */
#include "game/ui/characters/CutoutAnimHandler.h"

#include <algorithm>
#include <cmath>

namespace dov {
namespace {

float mix(float from, float to, float t) { return from + (to - from) * t; }
// The result is cut, not rounded: a quarter of the way from 10 to 20 gives 12.
uint8_t mix(uint8_t from, uint8_t to, float t) {
    return static_cast<uint8_t>(mix(static_cast<float>(from), static_cast<float>(to), t));
}
CutoutAnimTransform mix(const CutoutAnimTransform& from, const CutoutAnimTransform& to, float t) {
    return {mix(from.a, to.a, t), mix(from.b, to.b, t),   mix(from.c, to.c, t),
            mix(from.d, to.d, t), mix(from.tx, to.tx, t), mix(from.ty, to.ty, t)};
}
Color mix(Color from, Color to, float t) {
    return {mix(from.r, to.r, t), mix(from.g, to.g, t), mix(from.b, to.b, t), mix(from.a, to.a, t)};
}

}  // namespace

bool CutoutAnimHandler::PlayBySection(const std::string& name) {
    section = def ? def->file().section(name) : nullptr;
    if (section) current = section->first;
    return section != nullptr;
}

const std::string& CutoutAnimHandler::GetCurSectionName() const {
    static const std::string none;
    return section ? section->name : none;
}

int CutoutAnimHandler::frame() const {
    constexpr double roundingError = 1e-6;  // ten steps of 0.4 frames must give four
    return static_cast<int>(current + roundingError);
}

float CutoutAnimHandler::betweenFrames() const {
    // At 3.9999999 frame() already gives 4, so the difference can be slightly negative.
    return std::max(0.f, static_cast<float>(current - frame()));
}

CutoutAnimObjDrawInfo CutoutAnimHandler::drawInfo(const CutoutAnimObject& piece) const {
    const float t = betweenFrames();
    // A piece without a successor, such as one that is about to leave the stage, stays as it is
    // until the next frame.
    if (t == 0 || piece.next == CutoutAnimObject::none) return {piece.place, piece.color};
    const CutoutAnimObject& next = def->file().pieces[piece.next];
    return {mix(piece.place, next.place, t), mix(piece.color, next.color, t)};
}

float CutoutAnimHandler::progress() const {
    if (!section) return 0;
    // A section of one frame counts as complete from its start; this also avoids a division by
    // zero.
    if (section->last == section->first) return 1;
    return static_cast<float>((current - section->first) / (section->last - section->first));
}

// With a last frame of 10, a step from 9.8 to 10.2 returns true and sets the position to 10.
// Further steps of 0.4 give 10.4 and 10.8 without a report; 11.2 enters frame 11, so the position
// returns to 10 and the end is reported again.
bool CutoutAnimHandler::IncAnimFrameNum(double seconds) {
    if (!section) return false;
    const int before = frame();
    current += def->file().framesPerSecond * seconds;
    if (frame() == before || frame() < section->last) return false;
    current = section->last;
    return true;
}

}  // namespace dov
