/*
 * Drives the app step by step and owns the stack of scenes. Requests for scene changes are only
 * queued; a step applies them after the posted tasks and the ticker, so the stack stays as it is
 * while those run. A transition takes the place of its incoming scene on the stack and holds the
 * outgoing one until it finishes. Scenes that have left the stack go to the frame end, which
 * releases them afterwards. The posted tasks have their own mutex, while the scene state has none
 * and belongs to the main thread.
 */
#include "engine/scene/Director.h"

#include <algorithm>
#include <mutex>

#include "engine/base/FrameEnd.h"
#include "engine/base/Guarded.h"
#include "engine/event/InputRouter.h"
#include "engine/graphics/Canvas.h"
#include "engine/graphics/Pictures.h"
#include "engine/scene/Ticker.h"
#include "engine/scene/Transition.h"
#include "engine/text/Fonts.h"

namespace dov {
namespace {

std::mutex postedGuard;
std::vector<std::function<void()>> posted;

/// Tasks may post again when they run or are destroyed, so neither may happen under the lock.
std::vector<std::function<void()>> takePosted() {
    std::lock_guard lock(postedGuard);
    return std::exchange(posted, {});
}

void leaveScene(Node& root) {
    guarded([&] { root.onExitTransitionDidStart(); });
    guarded([&] { root.onExit(); });
}

// Enters and settles in one go, for scenes shown without an effect and for the overlay, which is
// why it takes any node.
void enterScene(Node& root) {
    guarded([&] { root.onEnter(); });
    guarded([&] { root.onEnterTransitionDidFinish(); });
}

}  // namespace

Director& Director::get() {
    static Director* const instance = new Director();  // never destroyed, because nodes may outlive main
    return *instance;
}

void Director::setDesignSize(Size size) {
    design = size;
    updateVisibleArea();
}

void Director::setWindowShape(Size window) {
    // A window of 400 by 800 is treated as 450 by 800, because 800 * 9 / 16 is 450.
    shape = {std::max(window.width, window.height * narrowestShape), window.height};
    updateVisibleArea();
}

void Director::updateVisibleArea() {
    // The larger ratio makes the design area fill the shape. For a design of 852 by 1136 and a
    // square shape of 1136, the scale is 4/3, the visible area 852 by 852 and its origin (0, 142).
    const float scale = std::max(shape.width / design.width, shape.height / design.height);
    visible = shape / scale;
    origin = {(design.width - visible.width) / 2, (design.height - visible.height) / 2};
}

void Director::replaceScene(ref<Scene> next) {
    if (next) changes.push_back({Change::replace, std::move(next)});
}

void Director::pushScene(ref<Scene> next) {
    if (next) changes.push_back({Change::push, std::move(next)});
}

void Director::popScene() { changes.push_back({Change::pop, nullptr}); }

Transition* Director::transition() const {
    return scenes.empty() ? nullptr : dynamic_cast<Transition*>(scenes.back().get());
}

Scene* Director::runningScene() const {
    if (const Transition* effect = transition()) return effect->outgoing();
    return scenes.empty() ? nullptr : scenes.back().get();
}

Scene* Director::incomingScene() const {
    if (Scene* const unfinished = Scene::underConstruction()) return unfinished;
    // Replays the queued changes on a copy of the stack. With A running and then "push B" and
    // "pop" queued, the result is A.
    std::vector<Scene*> stack(scenes.begin(), scenes.end());
    for (const PendingChange& change : changes) {
        if (change.kind != Change::push && !stack.empty()) stack.pop_back();
        if (change.scene) stack.push_back(change.scene);
    }
    if (stack.empty()) return nullptr;
    const auto* const effect = dynamic_cast<Transition*>(stack.back());
    return effect ? effect->incoming() : stack.back();
}

Layer& Director::overlay() {
    if (!top) {
        top = Layer::create();
        // The overlay has no parent to pass on the enter callbacks, so it gets them here.
        enterScene(*top);
    }
    return *top;
}

void Director::end() { ended = true; }

void Director::applyChanges() {
    if (changes.empty()) return;
    InputRouter::get().cancelTouches();
    // Changes that the scenes request meanwhile wait for the next frame.
    for (const PendingChange& change : std::exchange(changes, {})) {
        // An unfinished effect is completed before the next change, so its outgoing scene gets its
        // remaining exit calls and `apply` starts from the scene that was coming in.
        if (Transition* effect = transition()) finishTransition(*effect);
        apply(change);
    }
}

void Director::apply(const PendingChange& change) {
    const ref<Scene> old = scenes.empty() ? nullptr : scenes.back();
    auto* const effect = dynamic_cast<Transition*>(change.scene.get());
    if (effect && old) {
        // When replaced, the old scene leaves the stack and lives on in `previous`; when pushed
        // over, it also stays on the stack below the effect.
        if (change.kind == Change::replace) scenes.pop_back();
        scenes.push_back(change.scene);
        effect->previous = old;
        // The old scene only begins its exit and the next one only enters. `finishTransition`
        // makes the other two calls, `onExit` and `onEnterTransitionDidFinish`.
        guarded([&] { old->onExitTransitionDidStart(); });
        guarded([&] { effect->next->onEnter(); });
        effect->onEnter();
        effect->begin();
        return;
    }
    if (old) leaveScene(*old);
    if (old && change.kind != Change::push) scenes.pop_back();
    // After a push this does nothing, because `dismiss` skips scenes that are still on the stack.
    if (old) dismiss(old);
    // Without an old scene there is nothing to change from, so the effect is left out and its
    // target goes on the stack directly.
    if (change.scene) scenes.push_back(effect ? effect->next : change.scene);
    // Popping the last scene ends the app.
    if (scenes.empty()) return end();
    enterScene(*scenes.back());
}

void Director::finishTransition(Transition& effect) {
    // An effect that is no longer on top is ignored, so finishing twice does no harm.
    if (transition() != &effect) return;
    // Keeps the effect alive after its place on the stack goes to the next scene.
    const ref<Transition> self = &effect;
    const ref<Scene> old = std::move(effect.previous);
    scenes.back() = effect.next;
    // An effect may have hidden either scene. The outgoing one matters too, since after a push it
    // will be shown again.
    effect.next->setVisible(true);
    old->setVisible(true);
    guarded([&] { old->onExit(); });
    dismiss(old);
    effect.onExit();
    dismiss(self);
    guarded([&] { effect.next->onEnterTransitionDidFinish(); });
}

/// Stops the actions and timers of a scene that is no longer on the stack, as for any removed node.
void Director::dismiss(const ref<Scene>& scene) {
    const auto isSame = [&](const ref<Scene>& other) { return other.get() == scene.get(); };
    if (std::any_of(scenes.begin(), scenes.end(), isSame)) return;
    scene->endAll();
    scene->removed = true;
    hasSceneLeft = true;
    frameEnd::keep(scene);
}

void Director::post(std::function<void()> task) {
    std::lock_guard lock(postedGuard);
    posted.push_back(std::move(task));
}

void Director::runPosted() {
    for (const auto& task : takePosted()) guarded(task);
}

// The order matters: tasks and timers may request scene changes that still take effect in this
// step, and nodes that left during it are released only after all of that. Pictures are trimmed
// last, when the departed scenes have been let go.
void Director::step() {
    runPosted();
    if (isAnimating()) Ticker::step(stepSeconds);
    applyChanges();
    frameEnd::release();
    if (std::exchange(hasSceneLeft, false)) pictures::trim();
}

void Director::draw(Canvas& canvas) {
    canvas.begin(design, {origin, visible});
    // Only the top of the stack is drawn, and the overlay after it, so that it covers the scene.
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
    if (Transition* effect = transition()) finishTransition(*effect);
    while (!scenes.empty()) {
        const ref<Scene> last = scenes.back();
        // Scenes below the top had their exit callbacks when another was pushed over them, so they
        // must not get them again.
        if (last->isRunning()) leaveScene(*last);
        scenes.pop_back();
        dismiss(last);
    }
    if (top) leaveScene(*top);
    top = nullptr;
    changes.clear();  // exit handlers may have asked for another scene
    // Discards the tasks without running them; they are destroyed after the lock is released.
    takePosted();
    paused = false;
    animating = true;
    ended = false;
    frameEnd::release();
}

}  // namespace dov
