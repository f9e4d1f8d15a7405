#pragma once

#include <functional>
#include <string>
#include <vector>

#include "engine/scene/Layer.h"
#include "engine/scene/Scene.h"

namespace dov {

class Canvas;
class Transition;

/// Manages the scenes: which one runs, what the window shows of the design area, and the order of a frame.
class Director {
  public:
    static Director& get();

    // The picture. The design area fills the window and what does not fit is cut off, so the visible part is
    // smaller than the window size in one direction.
    void setDesignSize(Size design);
    /// The shape of the real window, in any unit.
    void setWindowShape(Size window);
    Size windowSize() const { return design; }
    Size visibleSize() const { return visible; }
    Vec2 visibleOrigin() const { return origin; }
    Vec2 visibleCenter() const { return origin + visible.center(); }

    // Scenes. A change takes effect before the next frame; the code that asked for it goes on with the old
    // scene.
    void runScene(ref<Scene> first) { replaceScene(std::move(first)); }
    /// Hand it a Transition to change over with an effect.
    void replaceScene(ref<Scene> next);
    /// The scene below stays as it is, popups included, and waits.
    void pushScene(ref<Scene> next);
    void popScene();
    /// The scene that the player sees; during a transition still the outgoing one.
    Scene* runningScene() const;
    /// The scene that the player will see when all changes under way are over: popups and alerts open there.
    /// While a scene is being built, it is that one.
    Scene* incomingScene() const;
    /// From the moment a change is asked for until the next scene has entered. Touches and keys are off
    /// meanwhile.
    bool isInTransition() const { return transition() || !changes.empty(); }
    /// Above all scenes, for what the phone itself would show. While it has children, nothing below gets
    /// touches or keys.
    Layer& overlay();
    /// Ends the app after this frame.
    void end();
    bool hasEnded() const { return ended; }

    // Time. Stopped animation is the app in the background: no frames, but posted work is done.
    void pause() { paused = true; }
    void resume() { paused = false; }
    void stopAnimation() { animating = false; }
    void startAnimation() { animating = true; }
    bool isAnimating() const { return animating && !paused; }

    /// May be called on any thread. The tasks run on the main thread in a later frame, in order.
    void post(std::function<void()> task);
    /// Runs the posted tasks without advancing time. What is posted meanwhile waits for the next frame.
    void runPosted();

    /// One logic step of 1/60 s: posted work, actions, timers, scene changes.
    void step();
    static constexpr double stepSeconds = 1.0 / 60;
    /// Width to height. A narrower window would cut off the widest popups, so it gets bars above and below.
    static constexpr float narrowestShape = 9.f / 16;
    void draw(Canvas& canvas);

    /// Drops pictures, sheets and fonts that nothing uses.
    void purgeCaches();
    /// Lets go of all scenes, as at the end of the app.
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
