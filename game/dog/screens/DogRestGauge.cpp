/*
 * Shows the rest as a framed bar that fades in and out, with a text for the seconds that appears
 * by itself. The bar stays visible between showRecoverTimer and hideRecoverTimer, while refresh
 * only updates the values and never the visibility. The text has its own short timer, which
 * showTimeLabel starts.
 */
#include "game/dog/screens/DogRestGauge.h"

#include "engine/base/Format.h"
#include "engine/scene/Timers.h"
#include "engine/widget/Gauge.h"
#include "game/app/LocalizedString.h"
#include "game/dog/DogBonusManager.h"
#include "game/ui/Kit.h"

namespace dov {
namespace {

constexpr char labelTimer[] = "fadeOutTimeLabel";

}  // namespace

bool DogRestGauge::init() {
    frame = kit::picture(this, "images/home_dog_gauge_bg.png", {});
    const ref<Gauge> filling = Gauge::create("images/home_dog_gauge.png");
    if (!filling) return false;
    const float height = frame->size().height;
    frame->setPosition(0, -height / 2);
    gauge = kit::add(this, filling, frame->position());
    timeLabel = kit::caption(this, LocalizedString("dog_sprite_recover_left_time", "回復まであと"),
                             {0, -height}, {15, kit::brown, 2});
    timeLabel->setAnchor({0.5f, 1});
    hideRecoverTimer();
    return true;
}

// The values are set before the fade, so that no old ones appear. The text stays hidden until
// showTimeLabel is called.
void DogRestGauge::showRecoverTimer() {
    refresh();
    frame->run(fadeIn(0.3f));
    gauge->run(fadeIn(0.3f));
}

void DogRestGauge::hideRecoverTimer() {
    // The timer and the running fades go first, because either could still change the opacity
    // after it is set to 0 here.
    timers().cancel(labelTimer);
    for (const ref<Node>& part : children()) {
        part->stopAllActions();
        part->setOpacity(0);
    }
}

void DogRestGauge::refresh() {
    const DogBonusManager& rest = *DogBonusManager::getInstance();
    timeLabel->setText(format(LocalizedString("dog_sprite_recover_left_time2", "回復まであと%d秒"),
                              std::max<int64_t>(rest.getLeftTime(), 0)));
    gauge->setPercent(rest.getLeftTimePer());
}

void DogRestGauge::showTimeLabel() {
    // A pending timer means that the text is already shown or fading in, so only the timer starts
    // again. With calls at 0 and 0.3 seconds, the text begins to fade out at 0.8.
    if (!timers().has(labelTimer)) {
        timeLabel->stopAllActions();
        timeLabel->run(fadeIn(0.2f));
    }
    timers().once(labelTimer, 0.5, [this] { timeLabel->run(fadeOut(0.2f)); });
}

}  // namespace dov
