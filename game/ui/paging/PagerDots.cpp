/*
 * Shows which page is current as a row of dots. `setCount` builds the row anew, and `updatePage`
 * then switches the picture of each dot.
 */
#include "game/ui/paging/PagerDots.h"

#include "game/ui/Kit.h"

namespace dov {
namespace {

constexpr float gap = 8;
const char* const lit = "images/pagecontrol_on.png";
const char* const unlit = "images/pagecontrol_off.png";

}  // namespace

bool PagerSprite::init() { return Sprite::init(unlit); }

void PagerSprite::setOn(bool isOn) { setPicture(isOn ? lit : unlit); }

bool PagerDots::init(int count) {
    setAnchor({0.5f, 0.5f});
    setCount(count);
    return true;
}

void PagerDots::setCount(int count) {
    removeAllChildren();
    dots.clear();
    for (int i = 0; i < count && count > 1; ++i) {
        PagerSprite* const dot = kit::add(this, PagerSprite::create(), {});
        if (!dot) break;
        const Size one = dot->size();
        dot->setPosition(one.width / 2 + static_cast<float>(i) * (one.width + gap), one.height / 2);
        // The node grows with each dot: with dots 10 wide, the third has its middle at 5 + 2 * 18
        // = 41, and the row is 46 wide.
        setSize({dot->position().x + one.width / 2, one.height});
        dots.push_back(dot);
    }
    // The first dot is lit again, whatever page was shown before.
    updatePage(0);
}

void PagerDots::updatePage(int page) {
    for (size_t i = 0; i < dots.size(); ++i) dots[i]->setOn(static_cast<int>(i) == page);
}

}  // namespace dov
