#include "engine/scene/Director.h"

#include <mutex>

#include "engine/base/FrameEnd.h"
#include "engine/event/InputRouter.h"
#include "engine/graphics/Canvas.h"
#include "engine/graphics/Texture.h"
#include "engine/scene/Ticker.h"
#include "engine/scene/Timers.h"
#include "engine/text/Label.h"

namespace dov {
namespace {

std::mutex postedGuard;
std::vector<std::function<void()>> posted;

void leaveStage(Node& root) {
    root.onExitTransitionDidStart();
    root.onExit();
}

void enterStage(Node& root) {
    root.onEnter();
    root.onEnterTransitionDidFinish();
}

}  // namespace

Director& Director::get() {
    static Director* const instance = new Director();  // never ends: nodes may die after main
    return *instance;
}

// The picture

void Director::setDesignSize(Size size) {
    design = size;
    updateVisibleArea();
}

void Director::setWindowShape(Size window) {
    shape = window;
    updateVisibleArea();
}

void Director::updateVisibleArea() {
    const float scale = std::max(shape.width / design.width, shape.height / design.height);
    visible = shape / scale;
    origin = {(design.width - visible.width) / 2, (design.height - visible.height) / 2};
}

// Scenes

void Director::replaceScene(ref<Scene> next) {
    if (next) changes.push_back({Change::replace, std::move(next)});
}

void Director::pushScene(ref<Scene> next) {
    if (next) changes.push_back({Change::push, std::move(next)});
}

void Director::popScene() { changes.push_back({Change::pop, nullptr}); }

Scene* Director::runningScene() const {
    if (scenes.empty()) return nullptr;
    if (const auto* transition = dynamic_cast<const Transition*>(scenes.back().get()))
        return transition->outgoing();
    return scenes.back();
}

bool Director::isInTransition() const {
    return !scenes.empty() && dynamic_cast<const Transition*>(scenes.back().get());
}

Layer& Director::overlay() {
    if (!top) {
        top = Layer::create();
        enterStage(*top);
    }
    return *top;
}

void Director::end() {
    ended = true;
    if (endHandler) endHandler();
}

void Director::applyChanges() {
    while (!changes.empty()) {
        const PendingChange change = std::move(changes.front());
        changes.erase(changes.begin());
        if (isInTransition()) finishTransition(static_cast<Transition&>(*scenes.back()));
        apply(change);
    }
}

void Director::apply(PendingChange change) {
    const ref<Scene> old = scenes.empty() ? nullptr : scenes.back();
    if (change.kind != Change::push && old) {
        scenes.pop_back();
        frameEnd::keep(old);
    }
    auto* const transition = dynamic_cast<Transition*>(change.scene.get());
    if (transition && old) {
        InputRouter::get().cancelTouches();
        scenes.push_back(change.scene);
        transition->previous = old;
        old->onExitTransitionDidStart();
        transition->next->onEnter();
        transition->onEnter();
        transition->begin();
        return;
    }
    if (old) leaveStage(*old);
    if (change.kind == Change::pop) {
        if (scenes.empty()) return end();
        return enterStage(*scenes.back());
    }
    scenes.push_back(transition ? transition->next : change.scene);
    enterStage(*scenes.back());
}

void Director::finishTransition(Transition& transition) {
    if (scenes.empty() || scenes.back().get() != &transition) return;
    const ref<Transition> self = &transition;
    const ref<Scene> next = transition.next;
    const ref<Scene> old = std::move(transition.previous);
    scenes.back() = next;
    frameEnd::keep(self);
    frameEnd::keep(old);
    next->setVisible(true);
    old->onExit();
    old->setVisible(true);
    transition.onExit();
    next->onEnterTransitionDidFinish();
}

// Time

void Director::post(std::function<void()> task) {
    std::lock_guard lock(postedGuard);
    posted.push_back(std::move(task));
}

void Director::runPosted() {
    std::vector<std::function<void()>> tasks;
    {
        std::lock_guard lock(postedGuard);
        tasks.swap(posted);
    }
    for (const auto& task : tasks) task();
}

void Director::step() {
    runPosted();
    if (isAnimating()) {
        Ticker::step(stepSeconds);
        Timers::advanceFree(stepSeconds);
    }
    applyChanges();
    frameEnd::release();
}

void Director::draw(Canvas& canvas) {
    canvas.begin(design, {origin, visible});
    if (!scenes.empty()) scenes.back()->visit(canvas, {}, 1);
    if (top) top->visit(canvas, {}, 1);
    canvas.end();
}

void Director::purgeCaches() {
    pictures::purge();
    fonts::clear();
}

void Director::clear() {
    changes.clear();
    while (!scenes.empty()) {
        const ref<Scene> last = scenes.back();
        if (isInTransition()) finishTransition(static_cast<Transition&>(*last));
        const ref<Scene> running = scenes.back();
        scenes.pop_back();
        if (running->isRunning()) leaveStage(*running);
    }
    if (top) leaveStage(*top);
    top = nullptr;
    {
        std::lock_guard lock(postedGuard);
        posted.clear();
    }
    paused = false;
    animating = true;
    ended = false;
    frameEnd::release();
}

}  // namespace dov
