/*
 * Plays sections of a shared animation and draws the pieces of the current frame. Each update
 * advances the handler, then sends a time event that is due, and then handles the end of the
 * section, restarting a loop before it tells the listener. Replaced pictures, flips and colours
 * belong to the node and leave the shared definition unchanged.
 */
#include "game/ui/characters/CutoutAnimNode.h"

#include <algorithm>

#include "engine/base/Format.h"
#include "engine/base/Log.h"
#include "engine/graphics/Canvas.h"

namespace dov {

bool CutoutAnimNode::init(const std::string& path, int id, CutoutAnimNodeListener* newListener) {
    handler = CutoutAnimHandler(CutoutAnimDefMgr::getInstance()->LoadAnimFile(path));
    if (!handler.definition()) return false;
    setSize(handler.definition()->file().stage);
    nodeId = id;
    listener = newListener;
    scheduleUpdate();
    return true;
}

bool CutoutAnimNode::PlaySection(const std::string& section, bool loop) {
    // An empty name must not reach the handler, which would lose its current section. Any other
    // unknown name does clear the section, and drawing stops.
    if (section.empty() || !handler.PlayBySection(section)) return false;
    state = State::playing;
    looped = loop;
    pendingTimeEvents.clear();
    // Each run gets a fresh copy of its events, so a loop sends them again on every pass.
    std::copy_if(timeEvents.begin(), timeEvents.end(), std::back_inserter(pendingTimeEvents),
                 [&](const TimeEventInfo& event) { return event.section == section; });
    return true;
}

// The first image whose name has this ending wins: "arm.png" also matches "left_arm.png". Returns
// -1 if there is none.
int CutoutAnimNode::imageNamed(const std::string& name) const {
    const std::vector<CutoutAnimImage>& images = handler.definition()->file().images;
    const auto found = std::find_if(images.begin(), images.end(),
                                    [&](const CutoutAnimImage& image) { return image.name.ends_with(name); });
    return found == images.end() ? -1 : static_cast<int>(found - images.begin());
}

void CutoutAnimNode::replaceSprite(const std::string& name, const std::string& newPath) {
    const int image = imageNamed(name);
    if (image >= 0) replaced[image] = CutoutAnimSpriteMgr::LoadCutoutAnimSprite(newPath);
}

// An unknown name gives -1, which is never a key here, so nothing is erased.
void CutoutAnimNode::resumeSprite(const std::string& name) { replaced.erase(imageNamed(name)); }

void CutoutAnimNode::registerTimeEvent(const std::string& section, float time, int event) {
    if (HasSection(section)) timeEvents.push_back({section, std::clamp(time, 0.f, 1.f), event});
}

// An event already copied to pendingTimeEvents can still be sent during the current run.
void CutoutAnimNode::removeTimeEvent(const std::string& section, int event) {
    std::erase_if(timeEvents,
                  [&](const TimeEventInfo& each) { return each.section == section && each.id == event; });
}

void CutoutAnimNode::update(float seconds) {
    if (state != State::playing || !handler.isValid()) return;
    const bool ended = handler.IncAnimFrameNum(seconds * speedFactor);
    if (!pendingTimeEvents.empty()) reportTimeEvents();
    if (!ended || handler.progress() < 1) return;  // the event may have started another section
    // This is a copy because the listener may release the node, and the original string belongs to
    // its definition.
    const std::string section = GetCurSectionName();
    // The restart comes before the callback, so that a section started by the listener isn't
    // replaced by the loop.
    if (looped) PlaySection(section, true);
    if (listener) listener->OnAnimSectionEnd(nodeId, section);
}

/// Sends at most one event per frame; others due in the same frame are dropped.
void CutoutAnimNode::reportTimeEvents() {
    const float progress = handler.progress();
    const auto isDue = [&](const TimeEventInfo& event) { return event.time <= progress; };
    // The order of registration decides, not the time: if 0.6 was registered before 0.5 and
    // progress jumps from 0.4 to 0.7, the event at 0.6 is sent.
    const auto due = std::find_if(pendingTimeEvents.begin(), pendingTimeEvents.end(), isDue);
    if (due == pendingTimeEvents.end()) return;
    // Copied first, since erasing invalidates the iterator.
    const TimeEventInfo event = *due;
    std::erase_if(pendingTimeEvents, isDue);
    log::info(format("Trigger anim time event: %d, %s, %d", nodeId, event.section, event.id));
    if (listener) listener->OnTimeEvent(nodeId, event.section, event.id);
}

void CutoutAnimNode::draw(Canvas& canvas, const Affine& world, Color shown) {
    if (state == State::loaded || !handler.isValid()) return;
    const CutoutAnimMainDef& definition = *handler.definition();
    const SamFile& file = definition.file();
    // The mirror is applied before `world`. Its offset brings the result back onto the stage: at a
    // width of 200, x = 30 becomes 170.
    const Affine stage =
        world * Affine{flipX ? -1.f : 1.f,       0, 0, flipY ? -1.f : 1.f, flipX ? size().width : 0,
                       flipY ? size().height : 0};
    for (const CutoutAnimObject& piece : file.frame(handler.frame())) {
        const CutoutAnimSprite* picture = definition.picture(piece.image);
        // A replacement that couldn't be loaded is null and hides the piece.
        if (const auto other = replaced.find(piece.image); other != replaced.end()) picture = other->second;
        if (!picture) continue;
        auto [place, color] = handler.drawInfo(piece);
        // The alpha from the file survives, so pieces can still fade. It is then scaled by the
        // node's alpha: 128 and 128 give 64.
        if (colorChange) color = {shown.r, shown.g, shown.b, color.a};
        color.a = static_cast<uint8_t>(color.a * shown.a / 255);
        // A picture whose size differs from the one in the file is centred.
        const Size actual = picture->size();
        // If the file says 40 wide and the picture is 60 wide, the corner lies at -10.
        const Vec2 corner = file.images[piece.image].size.center() - actual.center();
        canvas.picturePart(*picture, {{0, 0}, actual}, stage * place, {corner, actual}, color);
    }
}

std::string CutoutAnimNode::shownPicture() const {
    return handler.definition() ? handler.definition()->path() : std::string();
}

}  // namespace dov
