/*
 * Connects section playback with callbacks, a shadow and a speech balloon. The figure is its own
 * animation listener: playOnce queues a callback, and each reported section end takes the oldest
 * one from the queue. Every section start rebuilds the shadow from the layout, so the layout
 * should be loaded before the first section plays.
 */
#include "game/ui/characters/SACBase.h"

#include "engine/base/Log.h"
#include "game/core/tables/Layout.h"
#include "game/ui/characters/Shadow.h"

namespace dov {

bool SACBase::init(const std::string& animation) {
    constexpr int id = 1;
    return CutoutAnimNode::init(animation, id, this);
}

bool SACBase::init(const std::string& animation, const std::string& places) {
    if (!init(animation)) return false;
    loadJson(places);
    playSection("wait", true);
    return true;
}

void SACBase::loadJson(const std::string& path) { settings = layout::read(path); }

void SACBase::playSection(const std::string& section, bool loop) { start(section, loop); }

void SACBase::playOnce(const std::string& section, std::function<void()> ended) {
    pending.push_back({section, std::move(ended)});
    start(section, false);
}

void SACBase::start(const std::string& section, bool loop) {
    currentLabel = section;
    isMissing = !PlaySection(section, loop);
    if (isMissing) log::errorOnce(shownPicture() + " has no section \"" + section + "\"");
    putShadow(section);
}

/// A missing section ends at once, so that its callback still runs.
void SACBase::update(float seconds) {
    CutoutAnimNode::update(seconds);
    if (isMissing) OnAnimSectionEnd(GetId(), currentLabel);
}

void SACBase::OnAnimSectionEnd(int, const std::string& section) {
    // Loops report each pass and finished sections report repeatedly, so often no callback is
    // waiting.
    if (pending.empty()) return;
    const Pending oldest = std::move(pending.front());
    // The entry is removed before the call, because the callback may queue another one.
    pending.erase(pending.begin());
    // An entry is used up even if the names differ: if "eat" is waiting and a pass of "wait" ends
    // first, the callback of "eat" is dropped.
    if (oldest.section == section && oldest.call) oldest.call();  // the callback may start the next section
}

void SACBase::setFlippedX(bool flipped) {
    setFlipX(flipped);
    // The shadow is rebuilt because its mirrored position depends on the flip.
    if (shadowNode) putShadow(currentLabel);
}

void SACBase::putShadow(const std::string& section) {
    if (shadowNode) shadowNode->removeFromParent();
    const Property& shadows = settings["shadow"];
    const Property& own = shadows[section];
    // A section without its own entry uses the default box.
    Rect box = layout::box(own.isMap() ? own : shadows["default"]);
    // In a figure 200 wide, 60 becomes 140 when flipped.
    box.x = mirrored(box.x);
    const ref<Drawing> shadow = makeShadow(box, scale());
    addChild(shadow, -1);
    shadowNode = shadow;
}

Vec2 SACBase::getBalloonPosition(const std::string& name) const {
    const Vec2 point = layout::point(settings[name]);
    return {mirrored(point.x), point.y};
}

void SACBase::showTextBalloon() {
    using Type = StoryTextBalloon::BalloonType;
    if (textBalloon) textBalloon->removeFromParent();
    const ref<StoryTextBalloon> balloon = StoryTextBalloon::create(isFlippedX() ? Type::left : Type::right);
    if (!balloon) return;
    balloon->setPosition(getBalloonPosition("popup"));
    addChild(balloon);
    textBalloon = balloon;
    balloon->showDotAnimation();
    balloon->setScale(0.1f);
    balloon->run(scaleTo(0.15f, 1).ease(ease::backOut));
}

void SACBase::hideTextBalloon(std::function<void()> hidden) {
    // The sequence below needs a callable, even if the caller gave none.
    if (!hidden) hidden = [] {};
    if (!textBalloon) return hidden();
    textBalloon->run(sequence(scaleTo(0.15f, 0).ease(ease::backIn), removeSelf(), call(std::move(hidden))));
    // The balloon is forgotten while it still shrinks, so showTextBalloon can add a new one
    // without cutting this animation short.
    textBalloon = nullptr;
}

}  // namespace dov
