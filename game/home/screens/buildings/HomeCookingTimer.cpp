/*
 * Shows on a gauge how far the dish that finishes next has cooked. Each events::secTick redraws
 * the bar and the remaining time of the held stove. Once its dish is gone or done, completeCooking
 * is sent and followNextStove picks another stove, hiding the node when there is none.
 */
#include "game/home/screens/buildings/HomeCookingTimer.h"

#include "engine/widget/Gauge.h"
#include "game/core/Events.h"
#include "game/core/Foods.h"
#include "game/restaurant/Events.h"
#include "game/restaurant/StoveManager.h"
#include "game/ui/CountdownLabel.h"
#include "game/ui/Kit.h"

namespace dov {

bool HomeCookingTimer::init() {
    Sprite* const frame = kit::picture(this, "images/home_restaurant_gauge_bg.png", {});
    Sprite* const caption = kit::picture(this, "images/home_restaurant_gauge_label.png", {});
    const ref<Gauge> filling = Gauge::create("images/home_restaurant_gauge.png");
    // Without the bar there is nothing to update, so creation fails, and HomeRestaurantIcon then
    // goes without a timer.
    if (!filling) return false;
    setSize(frame->size());
    setAnchor({0.5f, 0.5f});
    frame->setPosition(size().center());
    caption->setPosition(size().width / 2, size().height + caption->size().height / 2);
    gauge = kit::add(this, filling, frame->position() + Vec2{0, 6});
    timeLabel = kit::text(this, "", filling->position(), 20, colors::white);

    on(events::secTick, [this] { updateCookingTime(); });
    followNextStove();
    return true;
}

void HomeCookingTimer::followNextStove() {
    stove = StoveManager::getInstance()->getNextCompleteStove();
    setVisible(stove != nullptr);
    updateCookingTime();
}

void HomeCookingTimer::updateCookingTime() {
    if (!stove) return;
    const ref<Cooking> cooking = stove->getCooking();
    if (!cooking || cooking->finishedCooking()) {
        events::completeCooking.send(nullptr);
        // followNextStove calls this method again, so the next stove's values appear within the
        // same tick.
        return followNextStove();
    }
    const int64_t left = cooking->getLeftTime();
    const float whole = cooking->getFoods().getCookingTime();
    timeLabel->setText(CountdownLabel::textOf(left, CountdownLabel::hours));
    // The share already cooked, in floats: with a cooking time of 600 and 150 left, (600 - 150) /
    // 600 * 100 gives 75.
    gauge->setPercent((whole - static_cast<float>(left)) / whole * 100);
}

}  // namespace dov
