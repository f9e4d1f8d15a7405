/*
 * Builds the labels and text buttons of the debug tools, and formats times measured against the
 * clock of TimeManager.
 */
#include "game/debug/frame/DebugKit.h"

#include <cstdlib>

#include "engine/app/Application.h"
#include "game/core/TimeManager.h"
#include "game/ui/FontUtils.h"

namespace dov {

void debug::tell(const std::string& text, const std::string& title) { showSystemMessage(text, title); }

Label* debug::text(Node& parent, const std::string& words, Vec2 at, const TextLook& look) {
    const ref<Label> label = Label::create(words, "Arial", look.size);
    label->setColor(look.color);
    label->setAnchor(look.anchor);
    label->setPosition(at);
    // A maxWidth of 0 means no limit, so such a text keeps its size.
    if (look.maxWidth > 0) FontUtils::shrinkWidth(label, look.maxWidth);
    parent.addChild(label);
    return label;
}

ref<MenuItem> debug::textItem(const std::string& words, std::function<void()> tapped, float size,
                              Color color) {
    ref<MenuItem> item = MenuItem::create([tapped = std::move(tapped)](MenuItem&) { tapped(); });
    // The label is anchored at the button's lower left corner, so a button of the label's size
    // covers exactly the words.
    item->setSize(text(*item, words, {}, {.size = size, .anchor = {0, 0}, .color = color})->size());
    return item;
}

std::string debug::formatLeftTime(int64_t seconds) {
    // The sign is split off first, because division would otherwise put a minus on each part:
    // -3725 becomes 3725 and then "-1h 02m 05s".
    const int64_t span = std::abs(seconds);
    return format("%s%dh %02dm %02ds", seconds < 0 ? "-" : "", span / 3600, span % 3600 / 60, span % 60);
}

std::string debug::timeUntil(int64_t moment) { return formatLeftTime(moment - now()); }

int64_t debug::now() { return TimeManager::getInstance()->getCurrentTime(); }

}  // namespace dov
