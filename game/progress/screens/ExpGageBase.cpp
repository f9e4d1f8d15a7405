/*
 * Animates experience on its way from pending to stored, while derived gauges say where both
 * amounts are kept. A gain sends stars, one of which starts a run: a tween moves the bar and a
 * timer counts the label down until finishProgressAnimation() ends both. Only what was counted
 * goes to store(), so an interrupted run leaves the rest pending. Gains before setupBatchNode()
 * are not animated until that call.
 */
#include "game/progress/screens/ExpGageBase.h"

#include <algorithm>
#include <utility>

#include "engine/base/Format.h"
#include "engine/scene/Director.h"
#include "engine/scene/Timers.h"
#include "engine/text/BitmapLabel.h"
#include "engine/text/Label.h"
#include "engine/widget/Gauge.h"
#include "game/app/LocalizedString.h"
#include "game/core/Events.h"
#include "game/ui/effects/IconFlight.h"

namespace dov {
namespace {

constexpr char counting[] = "ProgressAnimationKey";
constexpr double tick = 0.02;
constexpr IconFlight stars{"images/common_icon_exp.png", "sounds/1014_se_exp.mp3", 0.75f, 0.05f};
constexpr float mostStars = 20;

}  // namespace

bool ExpGageBase::init(const std::string& background, const std::string& bar) {
    const ref<Gauge> filling = Gauge::create(bar);
    if (!filling || !Sprite::init(background)) return false;
    filling->setPosition(size().center());
    addChild(filling);
    progressBar = filling;

    const ref<BitmapLabel> label = BitmapLabel::create("", "fonts/expNumber.fnt", Align::left);
    label->setAnchor({1, 0.5f});
    label->setPosition(size().width, label->size().height / 2);
    addChild(label);
    leftLabel = label;

    on(events::expUpdated, [this](const events::Increase& gain) { animateExpStars(gain.num); });
    refresh();
    return true;
}

void ExpGageBase::setupBatchNode() {
    const ref<Node> batch = Node::create();
    // Moves the batch's origin back to that of the gauge's parent, so that the stars' target can
    // be given in the parent's coordinates.
    batch->setPosition(-bounds().x, -bounds().y);
    addChild(batch);
    starBatch = batch;
    // A gauge that is already full also starts a run with nothing pending, because its first tick
    // leads to finishProgressAnimation().
    if (pending() > 0 || isFull()) startProgressAndLabelAnimation();
}

void ExpGageBase::refresh() {
    refreshExpLabel();
    progressBar->setPercent(100.f * static_cast<float>(figures.have) / static_cast<float>(figures.need));
}

void ExpGageBase::refreshExpLabel() {
    figures = stored();
    // At least 1, because the percentages are divided by it.
    figures.need = std::max(1, figures.need);
    updateLeftExpLabel(figures.need - figures.have);
}

void ExpGageBase::updateLeftExpLabel(int left) {
    leftLabel->setText(format(LocalizedString("exp_gage_base_left_label", "あと%d"), std::max(0, left)));
}

void ExpGageBase::animateExpStars(int num) {
    if (!starBatch) return;
    const float share = static_cast<float>(num) / static_cast<float>(figures.need);
    // A gain worth the whole gauge sends 20 stars, 50 of 200 sends 5, and a tiny gain still sends
    // one.
    const int count = static_cast<int>(std::clamp(mostStars * share, 1.f, mostStars));
    const Vec2 rankPlate{director().visibleCenter().x - 256, position().y};
    stars.start(*starBatch, count, rankPlate, [this](int star) {
        if (star == 0) startProgressAndLabelAnimation();
    });
}

void ExpGageBase::startProgressAndLabelAnimation() {
    progressBar->stopAllActions();
    commit();
    pendingExp = pending();
    const float from = progressBar->percent();
    const float to = 100.f * (static_cast<float>(figures.have) + static_cast<float>(pendingExp)) /
                     static_cast<float>(figures.need);
    // Past 100 percent, the tween gets only the share of the second that leads to the full bar:
    // from 50 towards 200 it takes 50 / 150, a third of a second.
    const float seconds = to > 100 ? (100 - from) / (to - from) : 1;
    progressBar->run(tween(seconds, from, std::min(to, 100.f),
                           [this](float percent) { progressBar->setPercent(percent); }));
    // With 50 pending and a one-second run, each tick counts 0.02 * 50 = 1. The step is rounded
    // down but is at least 1, so that small amounts are counted too.
    const double eachTick = seconds > 0 ? std::min(1., tick / seconds) * pendingExp : pendingExp;
    timers().every(counting, tick, [this, step = std::max(1, static_cast<int>(eachTick))] { countOn(step); });
}

void ExpGageBase::countOn(int step) {
    animatedExp += std::min(step, pendingExp - animatedExp);
    const int left = figures.need - figures.have - animatedExp;
    updateLeftExpLabel(left);
    if (left <= 0 || animatedExp == pendingExp) finishProgressAnimation();
}

void ExpGageBase::finishProgressAnimation() {
    timers().cancel(counting);
    progressBar->stopAllActions();
    commit();
    refresh();
}

// Resets the count while reading it, so a second call stores nothing. If 30 were counted but only
// 10 are still pending, 10 are stored.
void ExpGageBase::commit() {
    // Another header's gauge may have stored part of the experience in the meantime.
    const int shown = std::min(std::exchange(animatedExp, 0), pending());
    if (shown > 0) store(shown);
    refreshExpLabel();
}

}  // namespace dov
