/*
 * Shows a card on the director's overlay and counts down real time until the ad is over. init
 * sends the frame loop to the background and starts waitForEnd, which posts itself to the director
 * until deviceClock::uptime reaches the end. Then the panel leaves the scene, the loop returns to
 * the foreground and the callback runs, in that order.
 */
#include "desktop/AdPanel.h"

#include <cmath>

#include "engine/app/Clock.h"
#include "engine/app/FrameLoop.h"
#include "engine/base/Format.h"
#include "engine/scene/Director.h"

namespace dov {
namespace {

constexpr Color shade{40, 24, 8, 235};
constexpr Color paper{255, 246, 222};
constexpr Color ink{115, 64, 20};
constexpr Size card{560, 300};
constexpr Vec2 titlePlace{280, 190};
constexpr Vec2 restPlace{280, 90};

ref<Label> line(const std::string& text, float size, Vec2 place) {
    ref<Label> label = Label::create(text, "fonts/rounded-x-mplus-1c-heavy.ttf", size);
    label->setColor(ink);
    label->setPosition(place);
    return label;
}

// Rounds up to whole seconds, so the text doesn't reach 0 while time is left: 2000000 gives 2,
// 2000001 gives 3.
std::string rest(int64_t microseconds) {
    return format("あと%d秒", static_cast<int>((microseconds + 999999) / 1000000));
}

}  // namespace

void AdPanel::show(const std::string& title, double seconds, std::function<void()> ended) {
    director().overlay().addChild(create(title, seconds, std::move(ended)));
}

bool AdPanel::init(const std::string& title, double seconds, std::function<void()> ended) {
    if (!ColorLayer::init(shade)) return false;
    const auto front = ColorLayer::create(paper, card);
    front->setPosition(director().visibleCenter() - card.center());
    front->addChild(line(title, 64, titlePlace));
    countdown = line("", 30, restPlace);
    front->addChild(countdown);
    addChild(front);

    callback = std::move(ended);
    // The end is in microseconds, so 1.5 seconds add 1500000 to the uptime.
    end = deviceClock::uptime() + std::llround(seconds * 1e6);
    frameLoop::enterBackground();
    waitForEnd();
    return true;
}

void AdPanel::waitForEnd() {
    const int64_t left = end - deviceClock::uptime();
    if (left > 0) {
        countdown->setText(rest(left));
        return director().post(whileAlive(this, [this] { waitForEnd(); }));
    }
    removeFromParent();
    frameLoop::leaveBackground();
    callback();
}

}  // namespace dov
