#pragma once

#include <functional>
#include <string>
#include <vector>

#include "engine/scene/Layer.h"
#include "engine/scene/Scene.h"

namespace dov {

class Canvas;
class Transition;

/// Manages the scenes: which one runs, what the window shows of the design area, and the steps of a frame.
class Director {
  public:
    static Director& get();

    // The visible area. The design area is scaled until it fills the window, and what does not fit is cut
    // off. Narrow windows are an exception: see `narrowestShape`.
    void setDesignSize(Size design);
    /// The aspect ratio of the real window, as a size in any unit.
    void setWindowShape(Size window);
    Size windowSize() const { return design; }
    Size visibleSize() const { return visible; }
    Vec2 visibleOrigin() const { return origin; }
    Vec2 visibleCenter() const { return origin + visible.center(); }

    // Scenes. A change takes effect at the end of a frame; until then the old scene runs.
    void runScene(ref<Scene> first) { replaceScene(std::move(first)); }
    /// Pass a Transition to change scenes with an effect.
    void replaceScene(ref<Scene> next);
    /// Pauses the running scene, which keeps its state, and shows the next one on top.
    void pushScene(ref<Scene> next);
    void popScene();
    /// During a transition still the outgoing scene.
    Scene* runningScene() const;
    /// The scene that will be visible after all pending changes: popups and alerts open there. While a scene
    /// is being built, returns that scene.
    Scene* incomingScene() const;
    /// True from the request for a scene change until the next scene has entered. Touches and keys are
    /// ignored meanwhile.
    bool isInTransition() const { return transition() || !changes.empty(); }
    /// A layer above all scenes, for dialogs that the phone itself would show. While it has children, the
    /// scenes get no touches or keys.
    Layer& overlay();
    /// Ends the app after this frame.
    void end();
    bool hasEnded() const { return ended; }

    // Time. While the app is in the background, animation is stopped: actions and timers wait, but posted
    // tasks run.
    void pause() { paused = true; }
    void resume() { paused = false; }
    void stopAnimation() { animating = false; }
    void startAnimation() { animating = true; }
    bool isAnimating() const { return animating && !paused; }

    /// May be called on any thread. The tasks run on the main thread in a later frame, in order.
    void post(std::function<void()> task);
    /// Runs the posted tasks without advancing time. Tasks posted meanwhile wait for the next call.
    void runPosted();

    /// One logic step of 1/60 s: posted work, actions, timers, scene changes.
    void step();
    static constexpr double stepSeconds = 1.0 / 60;
    /// Width to height. A narrower window would cut off the widest popups, so it gets bars above and below.
    static constexpr float narrowestShape = 9.f / 16;
    void draw(Canvas& canvas);

    /// Releases unused pictures and fonts.
    void purgeCaches();
    /// Releases all scenes, as on exit.
    void clear();

  private:
    friend class Transition;
    enum class Change { replace, push, pop };
    struct PendingChange {
        Change kind;
        ref<Scene> scene;
    };
    void applyChanges();
    void apply(const PendingChange& change);
    Transition* transition() const;
    void finishTransition(Transition& transition);
    void dismiss(const ref<Scene>& scene);
    void updateVisibleArea();

    Size design{852, 1136};
    Size shape{3, 4};
    Size visible{852, 1136};
    Vec2 origin;
    std::vector<ref<Scene>> scenes;  // the last one runs
    ref<Layer> top;
    std::vector<PendingChange> changes;
    bool hasSceneLeft = false;
    bool paused = false;
    bool animating = true;
    bool ended = false;
};

inline Director& director() { return Director::get(); }

}  // namespace dov
