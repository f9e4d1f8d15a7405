#include "game/ui/characters/CutoutAnimHandler.h"

#include <algorithm>
#include <cmath>

namespace dov {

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
    constexpr double roundingError = 1e-6;  // ten steps of 0.4 are four frames
    return static_cast<int>(current + roundingError);
}

float CutoutAnimHandler::betweenFrames() const {
    return std::max(0.f, static_cast<float>(current - frame()));
}

float CutoutAnimHandler::progress() const {
    if (!section) return 0;
    if (section->last == section->first) return 1;
    return static_cast<float>((current - section->first) / (section->last - section->first));
}

bool CutoutAnimHandler::IncAnimFrameNum(double seconds) {
    if (!section) return false;
    const int before = frame();
    current += def->file().framesPerSecond * seconds;
    if (frame() == before || frame() < section->last) return false;
    current = section->last;
    return true;
}

}  // namespace dov
