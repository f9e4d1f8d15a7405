#include "game/ui/paging/PagerDots.h"

#include "game/ui/Kit.h"

namespace dov {
namespace {

constexpr float gap = 8;
const char* const lit = "images/pagecontrol_on.png";
const char* const unlit = "images/pagecontrol_off.png";

}  // namespace

bool PagerDots::init(int count) {
    setAnchor({0.5f, 0.5f});
    setCount(count);
    return true;
}

void PagerDots::setCount(int count) {
    removeAllChildren();
    dots.clear();
    for (int i = 0; i < count && count > 1; ++i) {
        Sprite* const dot = kit::picture(this, unlit, {});
        if (!dot) break;
        const Size one = dot->size();
        dot->setPosition(one.width / 2 + static_cast<float>(i) * (one.width + gap), one.height / 2);
        setSize({dot->position().x + one.width / 2, one.height});
        dots.push_back(dot);
    }
    updatePage(0);
}

void PagerDots::updatePage(int page) {
    for (size_t i = 0; i < dots.size(); ++i) dots[i]->setPicture(static_cast<int>(i) == page ? lit : unlit);
}

}  // namespace dov
