/*
 * Builds a card whose height follows its text and closes it on a tap, the back key or a timeout.
 * All three lead to end, which calls the callback at most once and removes the panel.
 */
#include "desktop/NoticePanel.h"

#include "engine/scene/Director.h"
#include "game/ui/Kit.h"

namespace dov {
namespace {

constexpr Color shade{40, 24, 8, 235};
constexpr Color paper{255, 246, 222};
constexpr float cardWidth = 560;
constexpr float textWidth = 480;
constexpr float headHeight = 110;
constexpr float footHeight = 80;

}  // namespace

// Takes the text first and the title second, while init has them the other way round.
void NoticePanel::show(const std::string& text, const std::string& title) {
    director().overlay().addChild(create(title, text, 0, [] {}));
}

bool NoticePanel::init(const std::string& title, const std::string& text, double seconds,
                       std::function<void()> ended) {
    if (!ColorLayer::init(shade)) return false;
    callback = std::move(ended);
    // The card has no size yet, because its height depends on the body, which is laid out next.
    ColorLayer* const card = kit::add(this, ColorLayer::create(paper), {});
    const Label* const body = kit::text(
        card, text, {cardWidth / 2, footHeight},
        {.size = 26, .anchor = {0.5f, 0}, .align = Align::left, .box = {textWidth, 0}, .lineHeight = 42});
    // A body 100 high gives a card of 110 + 100 + 80 = 290. The position needs this size, so it is
    // set afterwards.
    card->setSize({cardWidth, headHeight + body->size().height + footHeight});
    card->setPosition(director().visibleCenter() - card->size().center());
    kit::title(card, title, {cardWidth / 2, card->size().height - headHeight / 2}, 40);
    kit::text(card, "タップでもどる", {cardWidth / 2, footHeight / 2}, 20);

    touch().began = [](const Touch&) { return true; };
    touch().ended = [this](const Touch&) { end(); };
    onKey([this](Key key) {
        if (key == Key::back) end();
    });
    if (seconds > 0) run(sequence(delay(static_cast<float>(seconds)), call([this] { end(); })));
    return true;
}

void NoticePanel::end() {
    // The exchange empties callback before the call, so a second end, such as a timeout after a
    // tap, can't report again.
    if (const auto ended = std::exchange(callback, {})) ended();
    removeFromParent();
}

}  // namespace dov
